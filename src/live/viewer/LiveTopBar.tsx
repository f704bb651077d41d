import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { compact } from '#/core/compact';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { LiveBadge } from '../room/Stage';

interface LiveTopBarProps {
  hostName: string;
  hostImage: string;
  viewerCount: number;
  onClose: () => void;
}

export function LiveTopBar({ hostName, hostImage, viewerCount, onClose }: LiveTopBarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { marginTop: top + V.space.sm }]}>
      <View style={styles.pill}>
        <Avatar image={hostImage} size={32} />
        <View style={styles.names}>
          <UserText numberOfLines={1} style={styles.name}>
            {hostName || t('Live')}
          </UserText>
          <Text numberOfLines={1} style={styles.count}>{`${compact(viewerCount)} watching`}</Text>
        </View>
      </View>
      <LiveBadge />
      <IconButton icon="close" label="Close" size={20} disc={34} color={V.text} fill={V.chip} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: V.space.sm, paddingHorizontal: V.space.md },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: V.space.sm,
    maxWidth: '58%',
    marginEnd: 'auto',
    padding: V.space.xs,
    paddingEnd: 14,
    borderRadius: V.radius.pill,
    backgroundColor: V.chip,
  },
  names: { flexShrink: 1, alignItems: 'flex-start' },
  name: { ...V.font.name, fontSize: 14, lineHeight: 18, maxWidth: '100%' },
  count: { ...V.font.meta, fontSize: 11, lineHeight: 15, maxWidth: '100%' },
});
