import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { UserLocation } from '#/core/permissions/location';
import { DodovuPalette as D } from '#/core/theme/palette';
import { DODOVU_FOOTER_HEIGHT, goTab } from '#/shell/goTab';
import { IconButton, type IconName } from '#/ui/IconButton';
import { SearchButton } from '#/ui/SearchButton';
import { UserText } from '#/ui/UserText';
import type { PropertyFilters } from '../filters';

const LONGEST_ADDRESS = 50;

export function HeaderProperty({ address = '', onSearch }: { address?: string; onSearch: () => void }) {
  const navigation = useNavigation();
  return (
    <View>
      <View style={[styles.row, styles.top]}>
        <IconButton icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
        <View style={styles.wide}>
          <Text accessibilityRole="header" style={D.font.title}>
            Property
          </Text>
          {address ? (
            <UserText numberOfLines={1} style={styles.address}>
              {address.length > LONGEST_ADDRESS ? `${address.slice(0, LONGEST_ADDRESS)}...` : address}
            </UserText>
          ) : null}
        </View>
        <IconButton icon="notifications-outline" label="Post Ads" onPress={() => navigation.navigate('CreateAds')} />
      </View>
      <View style={[styles.row, { gap: D.space.sm }]}>
        <SearchButton onPress={onSearch} style={styles.wide}>
          <Ionicons name="mic-outline" size={20} color={D.textSecondary} />
        </SearchButton>
        <IconButton
          icon="options-outline"
          label="Filter"
          size={22}
          disc={42}
          fill={D.page}
          onPress={() => navigation.navigate('MoreFilter', { type: 'Property for Rent' })}
        />
      </View>
    </View>
  );
}

/** The server's id of the category of rooms. */
const ROOMS = '6968a41d18bd6696f998fa38';

const shortcuts: { label: string; icon: IconName; filters: PropertyFilters }[] = [
  { label: 'Property for Rent', icon: 'key-outline', filters: { type: 'Property for Rent' } },
  { label: 'Property for Sale', icon: 'home-outline', filters: { type: 'Property for Sale' } },
  { label: 'Rooms for Rent', icon: 'bed-outline', filters: { type: 'Property for Rent', categoryId: ROOMS } },
  { label: 'Off-Plan Properties', icon: 'business-outline', filters: { type: 'Off-plan Properties' } },
];

export function PropertyOptions() {
  const navigation = useNavigation();
  return (
    <View style={styles.shortcuts}>
      {shortcuts.map(({ label, icon, filters }) => (
        <Pressable
          key={label}
          accessibilityRole="button"
          onPress={() => navigation.navigate('PropertyforRent', { filters })}
          style={({ pressed }) => [styles.shortcut, pressed && { opacity: 0.6 }]}
        >
          <View style={styles.disc}>
            <Ionicons name={icon} size={22} color={D.primary} />
          </View>
          <Text numberOfLines={2} maxFontSizeMultiplier={1.1} style={styles.label}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

export function BottomNavBar({ position }: { position?: UserLocation }) {
  const navigation = useNavigation();
  const { navigate } = navigation;
  const item = (icon: IconName, label: string, onPress: () => void) => (
    <IconButton icon={icon} label={label} size={25} style={styles.wide} onPress={onPress} />
  );
  return (
    <View style={styles.bottom}>
      {item('home-outline', 'Home', () => goTab(navigation, 'HomeScreen'))}
      {item('heart-outline', 'Favorites', () => navigate('PropertyFavouites'))}
      <IconButton
        icon="add-circle"
        label="Create"
        size={40}
        color={D.primary}
        style={styles.wide}
        onPress={() => navigate('CreateAds', { location: position })}
      />
      {item('chatbubble-outline', 'Chats', () => navigate('ChatProductInboxScreen'))}
      {item('person-outline', 'Profile', () => navigate('PropertyProfile'))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: D.space.lg },
  top: { gap: D.space.lg, height: 56 },
  wide: { flex: 1 },
  address: { ...D.font.tiny, color: D.textSecondary },
  shortcuts: {
    flexDirection: 'row',
    paddingHorizontal: D.space.sm,
    paddingTop: D.space.md,
    paddingBottom: D.space.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  shortcut: { flex: 1, alignItems: 'center', gap: 5, paddingHorizontal: D.space.xs },
  disc: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  label: { maxWidth: 72, fontSize: 12, lineHeight: 16, fontWeight: '500', color: D.text, textAlign: 'center' },
  bottom: {
    flexDirection: 'row',
    height: DODOVU_FOOTER_HEIGHT,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
});
