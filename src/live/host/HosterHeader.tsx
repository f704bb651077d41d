import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { Figure } from '../room/Figure';

interface HosterHeaderProps {
  hoster?: { name?: string; image?: string };
  activeGift: number;
  viewerCount: number;
  onClose: () => void;
}

export function HosterHeader({ hoster, activeGift, viewerCount, onClose }: HosterHeaderProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.band, { paddingTop: top + V.space.sm }]}>
      <View style={styles.rim}>
        <Avatar image={hoster?.image} size={39} />
      </View>
      <View style={styles.names}>
        <UserText numberOfLines={1} style={styles.name}>
          {hoster?.name || t('Live Host')}
        </UserText>
      </View>
      <Figure of="Gift coins" value={activeGift} />
      <Figure of="Viewers" value={viewerCount} />
      <IconButton icon="close" label="Close" size={20} disc={30} color={V.text} fill={V.accent} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: V.space.sm,
    paddingHorizontal: V.space.md,
    paddingBottom: V.space.sm,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  rim: { borderRadius: 21, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.9)' },
  names: { flex: 1, alignItems: 'flex-start' },
  name: { ...V.font.name, maxWidth: '100%' },
});
