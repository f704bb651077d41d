/*
 * Opens the list of discounted restaurants at the point its route parameters carry.
 */
import type { ScreenProps } from '#/core/navigation/route';
import { Discounted } from './Discounted';

export default function DiscountOfferModal({ route }: ScreenProps<'DiscountOfferModal'>) {
  return <Discounted place={route.params} />;
}
