import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VideoPalette as V } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';

export function HeaderReels({ onBack, handleExport }: { onBack: () => void; handleExport: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.row, { top: top + 8 }]}>
      <IconButton icon="arrow-back" label="Back" disc={44} color={V.text} fill={V.chip} onPress={onBack} />
      <Pressable
        accessibilityRole="button"
        onPress={handleExport}
        style={({ pressed }) => [styles.next, pressed && { opacity: 0.6 }]}
      >
        <Text style={[V.font.name, V.textShadow]}>Next</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    start: V.space.md,
    end: V.space.md,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  next: {
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: V.space.lg,
    borderRadius: V.radius.pill,
    backgroundColor: V.chip,
  },
});
