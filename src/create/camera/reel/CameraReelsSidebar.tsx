import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { asNoun, t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

interface CameraReelsSidebarProps {
  currentMode: 'LOADING' | 'PHOTO' | 'VIDEO';
  showMusic: () => void;
  onToggleEffects: () => void;
  onFilter: () => void;
}

export const CameraReelsSidebar = ({ currentMode, showMusic, onToggleEffects, onFilter }: CameraReelsSidebarProps) => (
  <View pointerEvents="box-none" style={styles.rail}>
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
  rail: { position: 'absolute', top: '10%', end: 10, alignItems: 'flex-end' },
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
