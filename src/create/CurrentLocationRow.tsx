import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { PlaceField } from './place/PlaceField';
import { useCurrentPlace } from './place/useCurrentPlace';

interface CurrentLocationRowProps {
  /** Empty for no place. */
  value: string;
  onChange: (place: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Attaches a place: where the phone is, or a typed one. It has no margin at its sides: its parent gives that. */
export function CurrentLocationRow({ value, onChange, style }: CurrentLocationRowProps) {
  const [typing, setTyping] = useState(false);
  const locate = useCurrentPlace(onChange);

  if (typing)
    return (
      <PlaceField
        style={[styles.row, style]}
        onDone={(place) => {
          setTyping(false);
          if (place) onChange(place);
        }}
      />
    );
  if (value)
    return (
      <View accessibilityLabel={t('Location: {{place}}', { place: value })} style={[styles.row, style]}>
        <Ionicons name="location" size={20} color={D.primary} />
        <View style={styles.middle}>
          <UserText numberOfLines={1} style={styles.value}>
            {value}
          </UserText>
        </View>
        <IconButton
          icon="close-circle"
          label="Remove location"
          size={20}
          color={D.textTertiary}
          onPress={() => onChange('')}
        />
      </View>
    );
  return (
    <View style={[styles.row, style]}>
      <Ionicons name="location-outline" size={20} color={D.textSecondary} />
      <View style={styles.offer}>
        <Text style={styles.title}>{locate.busy ? 'Finding your location…' : 'Add Location'}</Text>
        {locate.busy ? (
          <ActivityIndicator color={D.primary} />
        ) : (
          <View style={styles.links}>
            <Link title="Current location" label="Use your current location" onPress={() => locate.run()} />
            <Text style={D.font.meta}>·</Text>
            <Link title="Type a place" label="Type a place" onPress={() => setTyping(true)} />
          </View>
        )}
      </View>
    </View>
  );
}

const Link = ({ title, label, onPress }: { title: string; label: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    hitSlop={{ top: 14, bottom: 14 }}
    onPress={onPress}
  >
    <Text style={styles.link}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  middle: { flex: 1, alignItems: 'flex-start' },
  value: { ...D.font.name, maxWidth: '100%' },
  // On a narrow phone the links go under the title.
  offer: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: D.space.sm,
    paddingVertical: 6,
  },
  title: { ...D.font.body, color: D.textSecondary },
  links: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: { fontSize: 13, fontWeight: '600', color: D.primary },
});
