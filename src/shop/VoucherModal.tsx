import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { currency } from '#/core/config';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AppColors } from '#/core/theme/AppColors';
import { useServerData } from '#/core/useServerData';
import { leftToRight } from '#/i18n/leftToRight';
import { t } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { type FormColors, formColors } from '#/ui/form/colors';
import { later } from '#/ui/later';
import { Loaded } from '#/ui/Loaded';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import { getVouchers } from './checkout/vouchersApi';
import { isPercentage, type PromoCode, voucherHolds } from './vouchers';

const VoucherIcon = later(() => import('./checkout/VoucherIcon'));

interface VoucherModalProps {
  visible: boolean;
  /** A voucher whose minimum order is above it can't be applied. */
  subtotal: number;
  onApply: (voucher: PromoCode) => void;
  onClose: () => void;
  colors?: FormColors;
}

/** The vouchers of the day, read anew at every opening. */
export function VoucherModal({ visible, subtotal, onApply, onClose, colors = formColors }: VoucherModalProps) {
  const { height } = useWindowDimensions();
  const vouchers = useServerData({ name: ['vouchers'], load: getVouchers, enabled: visible });
  const apply = (voucher: PromoCode) => {
    onApply(voucher);
    onClose();
  };
  return (
    <Sheet visible={visible} onClose={onClose} title="Active Vouchers" scrolls={false}>
      <ScrollView style={{ maxHeight: height * 0.7 - 76 }} contentContainerStyle={styles.list}>
        <Loaded from={vouchers}>
          {(rows) =>
            rows.length ? (
              rows.map((voucher) => (
                <VoucherCard
                  key={voucher._id}
                  voucher={voucher}
                  colors={colors}
                  onApply={voucherHolds(voucher, subtotal) ? () => apply(voucher) : undefined}
                />
              ))
            ) : (
              <EmptyState icon="ticket-outline" title="No vouchers right now" />
            )
          }
        </Loaded>
      </ScrollView>
    </Sheet>
  );
}

function termsOf(voucher: PromoCode) {
  const { discount, minimum_order_amount: least = '-', max_discount_amount: most } = voucher;
  const offer = isPercentage(voucher) ? leftToRight(`${discount}%`) : t(`${discount} ${currency}`);
  const terms = t('Min Order  {{least}}´ Discount ´ {{offer}}', { least, offer });
  return isPercentage(voucher) && most ? `${terms} ${t('(max {{n}})', { n: most })}` : terms;
}

function VoucherCard({ voucher, colors, onApply }: { voucher: PromoCode; colors: FormColors; onApply?: () => void }) {
  const dates = leftToRight(`${voucher.start_date.slice(0, 10)} → ${voucher.end_date.slice(0, 10)}`);
  return (
    <View role="listitem" style={[styles.card, { borderColor: onApply ? colors.accent : D.divider }]}>
      <UserText style={D.font.action}>{termsOf(voucher)}</UserText>
      <UserText style={styles.dates}>{t('Valid Until   {{dates}}', { dates })}</UserText>
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.code}>
            {voucher.icon ? <VoucherIcon name={voucher.icon} color={colors.accent} /> : null}
            <UserText style={styles.name}>{t('Promo Code : {{code}}', { code: voucher.promo_code })}</UserText>
          </View>
          <UserText style={D.font.meta}>{voucher.message}</UserText>
        </View>
        <Button title="Apply" compact colors={colors} disabled={!onApply} onPress={onApply} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: D.space.md, paddingHorizontal: D.space.lg, paddingVertical: D.space.xs },
  card: { gap: D.space.sm, padding: D.space.md, borderWidth: 1, borderStyle: 'dashed', borderRadius: D.radius.lg },
  dates: {
    ...D.font.tiny,
    color: D.textSecondary,
    alignSelf: 'flex-start',
    paddingHorizontal: D.space.sm,
    paddingVertical: 3,
    borderRadius: D.radius.sm,
    backgroundColor: AppColors.lightPink,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  code: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm, maxWidth: '100%' },
  name: { ...D.font.name, flexShrink: 1 },
});
