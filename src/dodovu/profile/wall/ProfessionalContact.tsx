import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { dial, mailTo, openWeb } from '#/core/links';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { creatorApi } from '#/dodovu/feed/dodovuApi';
import { Button } from '#/ui/form/Button';
import type { ProfileRecord } from '../records';
import { webAddress } from './rules';

const contacts = [
  { field: 'contactEmail', title: 'Email', icon: 'mail-outline', open: mailTo },
  { field: 'contactPhone', title: 'Call', icon: 'call-outline', open: dial },
  { field: 'website', title: 'Website', icon: 'globe-outline', open: (site: string) => openWeb(webAddress(site)) },
] as const;

async function tellUnlessOpened(opening: Promise<boolean>) {
  if (!(await opening)) alert('Could not open', 'No app on this phone can open that.');
}

/** What a business or a creator does, and the ways to reach them. Nothing for a personal account. */
export function ProfessionalContact({ profile, isMine }: { profile?: ProfileRecord; isMine: boolean }) {
  const focused = useIsFocused();
  const own = useServerData({ name: ['own account'], load: creatorApi.account, enabled: isMine && focused, gcTime: 0 });
  const { accountType, creatorProfile } = (isMine && own.data) || profile || {};
  if (accountType !== 'business' && accountType !== 'creator') return null;
  const business = accountType === 'business';
  const category = creatorProfile?.category.trim();
  const given = contacts
    .map((contact) => ({ ...contact, address: creatorProfile?.[contact.field].trim() ?? '' }))
    .filter(({ address }) => address);
  return (
    <>
      <View style={styles.kind}>
        <Ionicons name={business ? 'storefront-outline' : 'sparkles-outline'} size={14} color={D.textSecondary} />
        <Text notranslate={!!category} numberOfLines={1} style={styles.category}>
          {category || (business ? 'Business' : 'Creator')}
        </Text>
      </View>
      {given.length ? (
        <View style={styles.buttons}>
          {given.map(({ title, icon, open, address }) => (
            <Button
              key={title}
              compact
              variant="plain"
              title={title}
              icon={icon}
              onPress={() => void tellUnlessOpened(open(address))}
              style={styles.button}
            />
          ))}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  kind: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 5 },
  category: { ...D.font.meta, flexShrink: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6, marginVertical: D.space.xs },
  button: { paddingHorizontal: D.space.md },
});
