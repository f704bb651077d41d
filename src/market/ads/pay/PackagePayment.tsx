import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Footer } from '#/ui/Footer';
import { Button } from '#/ui/form/Button';
import { Loaded } from '#/ui/Loaded';
import { ScrollScreen } from '#/ui/Screen';
import { costOf, twoDecimals } from './amounts';
import { PackageCard } from './PackageCard';
import { PaymentSheet } from './PaymentSheet';
import { Sum } from './Sum';
import { type PaymentProps, usePayment } from './usePayment';

/** Where the owner of an ad of any vertical chooses its package, and pays for it. */
export default function PackagePayment(screen: PaymentProps) {
  const payment = usePayment(screen);
  const { packages, chosen, choose, processPayment } = payment;
  const footer = packages.data && (
    <Footer style={styles.footer}>
      <Sum chosen={chosen} />
      <Button
        title={`Payment ${twoDecimals(costOf(chosen).total)}`}
        loading={processPayment.busy}
        onPress={() => processPayment.run()}
      />
    </Footer>
  );
  return (
    <ScrollScreen title="Payment Details" footer={footer} contentStyle={styles.content}>
      <Loaded from={packages}>
        {(offers) => (
          <>
            <View>
              <Text style={styles.type}>{screen.route.params.type}</Text>
              <Text accessibilityRole="header" style={styles.heading}>
                Select a Package
              </Text>
            </View>
            {offers.map((offer) => (
              <PackageCard
                key={offer._id}
                offer={offer}
                selected={offer._id === chosen?._id}
                onPress={() => choose(offer)}
              />
            ))}
          </>
        )}
      </Loaded>
      <PaymentSheet {...payment} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: D.space.md, padding: D.space.lg },
  type: { ...D.font.tiny, fontWeight: '700', textTransform: 'uppercase', color: D.textSecondary },
  heading: { ...D.font.title, fontSize: 22 },
  footer: { gap: D.space.md, paddingVertical: D.space.lg },
});
