import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VideoPalette as V } from '#/core/theme/palette';
import { asNoun, t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

interface CameraReelsSidebarProps {
  currentMode: 'LOADING' | 'PHOTO' | 'VIDEO';
  showMusic: () => void;
  onToggleEffects: () => void;
  onFilter: () => void;
}

/** The rail begins below the top bar, where it would cover "Next". */
const TOP_BAR = 60;

export function CameraReelsSidebar({ currentMode, showMusic, onToggleEffects, onFilter }: CameraReelsSidebarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.rail, { top: top + TOP_BAR }]}>
      {currentMode === 'PHOTO' ? (
        <Text style={styles.photo}>PHOTO</Text>
      ) : (
        <>
          <SidebarItem icon="musical-notes" label="Audio" onPress={showMusic} />
          <SidebarItem icon="aperture" label="Effects" onPress={onToggleEffects} />
        </>
      )}
      {currentMode === 'LOADING' ? (
        <>
          <SidebarItem icon="time-outline" label="Green Screen" />
          <SidebarItem icon="funnel-outline" label={asNoun('Filter')} onPress={onFilter} />
          <SidebarItem icon="time-outline" label="Timer" />
        </>
      ) : null}
    </View>
  );
}

const SidebarItem = ({ icon, label, onPress }: { icon: IconName; label: string; onPress?: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    onPress={onPress}
    style={({ pressed }) => [styles.item, pressed && { opacity: 0.6 }]}
  >
    <Text style={styles.label}>{label}</Text>
    <View style={styles.disc}>
      <Ionicons name={icon} size={20} color={V.text} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  rail: { position: 'absolute', end: 10, alignItems: 'flex-end' },
  photo: { ...V.font.railCount, ...V.textShadow, padding: V.space.sm, color: '#34C759' },
  item: { height: 50, flexDirection: 'row', alignItems: 'center', gap: V.space.sm },
  label: { ...V.font.railCount, ...V.textShadow },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.chip,
  },
});
