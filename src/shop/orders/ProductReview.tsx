import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useQueryKey } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { AboveKeyboard } from '#/ui/AboveKeyboard';
import { Button } from '#/ui/form/Button';
import { UserText } from '#/ui/UserText';
import { type OrderLine, type OrderListEntry, sendReview } from './ordersApi';
import { StarChoice } from './Stars';

export default function ProductReview({ route, navigation }: ScreenProps<'ProductReview'>) {
  const { productId, orderId, productname } = route.params;
  const client = useQueryClient();
  const orders = useQueryKey(['orders']);
  const [rating, setRating] = useState(5);
  const [comment, setComment] = useState('');
  const withReview = (order: OrderListEntry): OrderListEntry => {
    if (order._id !== orderId) return order;
    const isReviewed = (line: OrderLine) => line.product?._id === productId;
    return {
      ...order,
      products: order.products.map((line) => (isReviewed(line) ? { ...line, review: { rating } } : line)),
    };
  };
  const submit = useAction(
    async () => {
      const thanks = await sendReview({ orderId, productId, rating, comment });
      client.setQueriesData<OrderListEntry[]>({ queryKey: orders }, (shown) => shown?.map(withReview));
      alert(thanks || 'Thank you');
      navigation.goBack();
    },
    () => alert('Error', 'Failed to submit review'),
  );

  return (
    <AboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text style={styles.title}>Leave a Review</Text>
        <UserText style={styles.name}>{productname}</UserText>
        <StarChoice rating={rating} onChange={setRating} />
        <TextInput
          accessibilityLabel={t('Write your review...')}
          placeholder="Write your review..."
          placeholderTextColor={D.textTertiary}
          multiline
          scrollEnabled={false}
          maxLength={2000}
          value={comment}
          onChangeText={setComment}
          style={styles.input}
        />
        <Button
          title={submit.busy ? 'Submitting...' : 'Submit Review'}
          disabled={submit.busy}
          onPress={() => void submit.run()}
          style={styles.button}
        />
      </ScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: D.surface },
  content: {
    width: '100%',
    maxWidth: D.column.form,
    alignSelf: 'center',
    alignItems: 'center',
    gap: D.space.md,
    padding: D.space.lg,
    paddingTop: D.space.xxl,
  },
  title: { ...D.font.title, fontSize: 22 },
  name: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
  input: {
    ...D.font.body,
    alignSelf: 'stretch',
    minHeight: 132,
    padding: D.space.md,
    borderWidth: 1,
    borderColor: D.divider,
    borderRadius: D.radius.lg,
    textAlignVertical: 'top',
  },
  button: { alignSelf: 'stretch' },
});
