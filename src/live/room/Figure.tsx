import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';

export const Coin = ({ size = 14 }: { size?: number }) => (
  <View style={[styles.coin, { width: size, height: size, borderWidth: size / 7 }]} />
);

/** A live's coins or viewers, in a pill. */
export const Figure = ({ of, value }: { of: 'Gift coins' | 'Viewers'; value: number }) => (
  <View accessible accessibilityLabel={`${t(of)}: ${value}`} style={styles.pill}>
    {of === 'Viewers' ? <Ionicons name="eye" size={15} color={V.text} /> : <Coin />}
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  coin: { borderRadius: V.radius.pill, borderColor: '#E0951A', backgroundColor: '#FACE15' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 30,
    paddingHorizontal: 10,
    borderRadius: V.radius.pill,
    backgroundColor: V.glass,
  },
  value: { ...V.font.name, fontSize: 13, fontVariant: ['tabular-nums'] },
});
