import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppColors } from '#/core/theme/AppColors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

const STARS = [1, 2, 3, 4, 5];

const labelOf = (rating: number) => t('{{n}} of 5 stars', { n: rating });

const Star = ({ filled, size }: { filled: boolean; size: number }) => (
  <Ionicons
    name={filled ? 'star' : 'star-outline'}
    size={size}
    color={filled ? AppColors.primaryYellow : D.textTertiary}
  />
);

export const Stars = ({ rating }: { rating: number }) => (
  <View accessible role="img" aria-label={labelOf(rating)} style={styles.row}>
    {STARS.map((star) => (
      <Star key={star} filled={star <= rating} size={18} />
    ))}
  </View>
);

export const StarChoice = ({ rating, onChange }: { rating: number; onChange: (rating: number) => void }) => (
  <View role="radiogroup" style={styles.row}>
    {STARS.map((star) => (
      <Pressable
        key={star}
        role="radio"
        aria-checked={star === rating}
        aria-label={labelOf(star)}
        onPress={() => onChange(star)}
        style={styles.choice}
      >
        <Star filled={star <= rating} size={36} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 2 },
  choice: { padding: 6 },
});
