import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { inCurrency } from '#/i18n/inCurrency';
import { leftToRight } from '#/i18n/leftToRight';
import { costOf, twoDecimals } from './amounts';
import type { AdPackage } from './records';

/** What a package comes to. */
export function Sum({ chosen }: { chosen?: AdPackage }) {
  const { subtotal, total, currency } = costOf(chosen);
  const line = (label: string, amount: number, style: object) => (
    <View style={styles.line}>
      <Text style={style}>{label}</Text>
      <Text notranslate style={style}>
        {chosen ? inCurrency(twoDecimals(amount), currency) : twoDecimals(amount)}
      </Text>
    </View>
  );
  return (
    <View style={styles.sum}>
      {line('Subtotal: ', subtotal, styles.part)}
      {total > 0 ? line(leftToRight('+5%'), total - subtotal, styles.part) : null}
      {line('Total: ', total, D.font.title)}
    </View>
  );
}

const styles = StyleSheet.create({
  sum: { gap: 6 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: D.space.md },
  part: { ...D.font.body, color: D.textSecondary },
});
