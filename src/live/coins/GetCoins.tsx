import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { share } from '#/core/links';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { billing } from '#/platform/billing';
import { Button } from '#/ui/form/Button';
import { Screen, ScrollScreen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { Coin } from '../room/Figure';
import type { CoinPackage } from './purchases';
import { useWallet } from './useWallet';

const paymentNotes = {
  apple: 'Payment is handled by the App Store and charged to your Apple account.',
  google: 'Payment is handled by Google Play and charged to your Play account.',
};

export default function GetCoins() {
  const { owner, loading, products, note, loadPackages, selected, select, buy, buying } = useWallet();
  if (loading)
    return (
      <Screen title="Get Coins">
        <Spinner size="large" style={styles.waiting} />
      </Screen>
    );

  const coins = owner?.coins ?? '—';
  const balance = (
    <View style={styles.row}>
      <Coin size={16} />
      <UserText style={D.font.name}>{`${t('Coins')} ${coins}`}</UserText>
    </View>
  );
  const footer = (
    <View style={styles.footer}>
      <Button
        title={selected ? `Buy ${selected.coins} coins · ${selected.price}` : 'Choose a package'}
        disabled={!selected}
        loading={buying}
        onPress={() => buy()}
      />
      <Text style={styles.small}>{paymentNotes[billing.store]}</Text>
    </View>
  );
  return (
    <ScrollScreen title="Get Coins" actions={balance} footer={footer} contentStyle={styles.content}>
      <LinearGradient colors={[D.primary, '#5B3DF5']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.card}>
        <View style={styles.owner}>
          <UserText numberOfLines={1} style={styles.name}>
            {owner?.name}
          </UserText>
          <UserText style={styles.balance}>{`${t('Balance')}: ${coins}`}</UserText>
        </View>
        <InviteCode code={owner?.referralCode} />
      </LinearGradient>
      {products.length ? (
        <View role="radiogroup" style={styles.grid}>
          {products.map((one) => (
            <PackageCard key={one.packageId} {...one} selected={one === selected} onPress={() => select(one)} />
          ))}
        </View>
      ) : (
        <View style={styles.waiting}>
          {note ? (
            <>
              <Text style={styles.note}>{note}</Text>
              <Button compact variant="soft" title="Try again" onPress={() => void loadPackages()} />
            </>
          ) : (
            <Spinner />
          )}
        </View>
      )}
    </ScrollScreen>
  );
}

const InviteCode = ({ code = '' }: { code?: string }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t('Share your invite code')}
    disabled={!code}
    onPress={() => share(t('Join me on Plendi! My invite code: {{code}}', { code }))}
    style={({ pressed }) => [styles.invite, (pressed || !code) && styles.dimmed]}
  >
    <Text style={styles.inviteTitle}>Share invite code</Text>
    <UserText style={V.font.meta}>{`${t('Code')}: ${code || '—'}`}</UserText>
  </Pressable>
);

const PackageCard = ({ coins, price, selected, onPress }: CoinPackage & { selected: boolean; onPress: () => void }) => (
  <Pressable
    role="radio"
    aria-checked={selected}
    onPress={onPress}
    style={[styles.package, selected && styles.selected]}
  >
    <Ionicons name="wallet" size={28} color="#F0A818" />
    <UserText style={D.font.title}>{`${t('Coins')} ${coins}`}</UserText>
    <UserText style={styles.price}>{price}</UserText>
  </Pressable>
);

const styles = StyleSheet.create({
  waiting: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: D.space.md, padding: D.space.xxl },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  content: { gap: D.space.lg, padding: D.space.lg },
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: D.space.md,
    padding: D.space.lg,
    borderRadius: D.radius.xl,
  },
  owner: { flexGrow: 1, flexBasis: 130, alignItems: 'flex-start', gap: 2 },
  name: { ...V.font.body, maxWidth: '100%' },
  balance: { ...V.font.name, fontSize: 20 },
  invite: { alignItems: 'center', gap: 2, padding: 10, borderRadius: D.radius.lg, backgroundColor: V.glass },
  inviteTitle: { ...V.font.name, fontSize: 13 },
  dimmed: { opacity: 0.6 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: D.space.md },
  package: {
    width: '48%',
    alignItems: 'center',
    gap: D.space.xs,
    paddingVertical: D.space.lg,
    borderRadius: D.radius.lg,
    borderWidth: 2,
    borderColor: D.hairline,
  },
  selected: { borderColor: D.primary, backgroundColor: D.primarySoft },
  price: { ...D.font.body, color: D.textSecondary },
  note: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
  footer: { gap: D.space.sm, paddingHorizontal: D.space.lg, paddingVertical: D.space.md },
  small: { ...D.font.tiny, color: D.textSecondary, textAlign: 'center' },
});
