import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { MARKETPLACE_ENABLED } from '#/core/modules';
import { HOME_ROUTE } from '#/core/navigation/home';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { goTab } from '#/shell/goTab';
import { Button } from '#/ui/form/Button';
import { Screen } from '#/ui/Screen';
import { MarketplaceBrowse } from './MarketplaceBrowse';

/** What is offered in every vertical, and the way into each; a notice while none of them is open. */
export default function MarketPlace({ navigation }: ScreenProps<'MarketPlace'>) {
  const back = () => (navigation.canGoBack() ? navigation.goBack() : goTab(navigation, HOME_ROUTE));
  return (
    <Screen title="Marketplace" onBack={back}>
      {MARKETPLACE_ENABLED ? <MarketplaceBrowse /> : <MarketplaceComingSoon onBack={back} />}
    </Screen>
  );
}

const MarketplaceComingSoon = ({ onBack }: { onBack: () => void }) => (
  <View style={styles.notice}>
    <View style={styles.disc}>
      <Ionicons name="storefront-outline" size={44} color={D.primary} />
    </View>
    <Text style={styles.title}>Marketplace is coming soon</Text>
    <Text style={styles.text}>
      Marketplace will bring Property, Motors, Classified, Furniture, Shopping and Food listings together in one place.
      Those sections are still being built, so there is nothing to browse here yet.
    </Text>
    <Button title="Back to Dodovu" onPress={onBack} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: D.space.md, padding: 32 },
  disc: {
    width: 96,
    height: 96,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  title: { ...D.font.title, fontSize: 20, textAlign: 'center', marginTop: D.space.sm },
  text: { ...D.font.body, color: D.textSecondary, textAlign: 'center', maxWidth: 340 },
  button: { marginTop: D.space.md, paddingHorizontal: D.space.xxl },
});
