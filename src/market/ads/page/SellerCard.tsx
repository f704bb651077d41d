import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { QrCode } from '#/ui/QrCode';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import { AdSection } from '../AdBlocks';
import type { SellerInfo } from '../records';
import { fetchSeller } from './adApi';
import { profileLink } from './contact';

const NO_PICTURE = '/uploads/property_temp/14722261-17c91o.webp';

interface SellerCardProps {
  userid: string;
  /** Property's card has the profile as a QR code, where the others have the e-mail address and "Follow". */
  withCode: boolean;
  onShare: (seller: SellerInfo) => void;
}

/** Who sells; nothing until that is known. */
export function SellerCard({ userid, withCode, onShare }: SellerCardProps) {
  const navigation = useNavigation();
  const [showsCode, setShowsCode] = useState(false);
  const { data: seller } = useServerData({
    name: ['seller', userid],
    load: (signal) => fetchSeller(userid, signal),
    enabled: !!userid,
  });
  if (!seller) return null;
  return (
    <AdSection>
      <View style={styles.row}>
        <Avatar image={seller.image || NO_PICTURE} size={64} />
        <View style={styles.texts}>
          <UserText numberOfLines={2} style={D.font.title}>
            {seller.name}
          </UserText>
          {!withCode && seller.email ? (
            <UserText numberOfLines={1} style={D.font.meta}>
              {seller.email}
            </UserText>
          ) : null}
          <View style={styles.counts}>
            <Text style={D.font.meta}>{`${seller.followersCount ?? ''} Followers`}</Text>
            <Text style={D.font.meta}>{`${seller.followingCount ?? ''} Following`}</Text>
          </View>
        </View>
        {withCode ? (
          <IconButton
            icon="qr-code-outline"
            label="Scan Profile"
            size={28}
            disc={52}
            fill={D.page}
            onPress={() => setShowsCode(true)}
          />
        ) : null}
      </View>
      <View style={styles.buttons}>
        <Button
          compact
          variant="soft"
          title="View Profile"
          onPress={() => navigation.navigate('ViewAgent', { propertyid: seller })}
          style={styles.button}
        />
        {withCode ? null : <Button compact variant="grey" title="Follow" style={styles.button} />}
        <Button
          compact
          variant="grey"
          title="Share"
          label="Share profile"
          onPress={() => onShare(seller)}
          style={styles.button}
        />
      </View>
      {showsCode ? <CodeSheet link={profileLink(seller)} onClose={() => setShowsCode(false)} /> : null}
    </AdSection>
  );
}

const CodeSheet = ({ link, onClose }: { link: string; onClose: () => void }) => (
  <Sheet visible placement="center" label="Scan Profile" onClose={onClose}>
    <View style={styles.code}>
      <Text accessibilityRole="header" style={D.font.title}>
        Scan Profile
      </Text>
      <QrCode text={link} size={180} />
      <UserText numberOfLines={1} style={styles.link}>
        {link}
      </UserText>
      <Button title="Close" variant="grey" onPress={onClose} style={styles.close} />
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  texts: { flex: 1, gap: 3 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: D.space.md },
  buttons: { flexDirection: 'row', gap: D.space.sm },
  button: { flexGrow: 1, flexShrink: 1 },
  code: { alignItems: 'center', gap: D.space.md, paddingHorizontal: D.space.xl, paddingVertical: D.space.sm },
  link: { ...D.font.tiny, maxWidth: '100%' },
  close: { alignSelf: 'stretch' },
});
