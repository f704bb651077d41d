import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';

interface ModalSelectorProps {
  modes: string[];
  selectedMode: string;
  onSelect: (mode: string) => void;
}

export function ModalSelector({ modes, selectedMode, onSelect }: ModalSelectorProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, { bottom: bottom + 90 }]}
      contentContainerStyle={styles.chips}
    >
      {modes.map((mode) => (
        <Pressable
          key={mode}
          accessibilityRole="button"
          aria-selected={mode === selectedMode}
          onPress={() => onSelect(mode)}
          style={[styles.chip, mode === selectedMode && styles.selected]}
        >
          <Text style={[V.font.body, mode === selectedMode ? styles.dark : V.textShadow]}>{mode}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', width: '100%' },
  chips: { flexGrow: 1, justifyContent: 'center', gap: 10, paddingHorizontal: V.space.sm },
  chip: {
    minWidth: 48,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: V.space.md,
    borderRadius: V.radius.pill,
  },
  selected: { backgroundColor: fixedColor(V.text) },
  dark: { fontWeight: '700', color: fixedColor(V.background) },
});
