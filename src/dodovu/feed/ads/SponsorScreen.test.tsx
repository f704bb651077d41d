import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useTold } from '#/core/tell';
import type { DeliveredAd } from '../adDelivery';
import { SponsorScreen } from './SponsorScreen';

const ad: DeliveredAd = {
  deliveryId: 'd',
  creativeType: 'EXISTING_POST',
  headline: 'Layl',
  advertiser: { name: 'Oud Lane' },
  whyThisAd: 'You follow photography.',
  cta: { type: 'SHOP_NOW', destinationType: 'EXTERNAL_URL', destinationValue: 'https://oud-lane.example' },
};
const show = (more: DeliveredAd = {}) =>
  render(
    <NavigationContainer>
      <SponsorScreen ad={{ ...ad, ...more }} visible />
    </NavigationContainer>,
  );
const choose = async (label: string) => {
  fireEvent.click(screen.getByLabelText('Ad options'));
  fireEvent.click(await screen.findByText(label));
};

test('a press leads to web pages only', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  for (const destinationValue of ['javascript:alert(1)', 'intent://pay', 'https://oud-lane.example']) {
    const { unmount } = show({ cta: { ...ad.cta, destinationValue } });
    fireEvent.click(screen.getByText('Shop now'));
    unmount();
  }
  expect(open.mock.calls.map(([address]) => address)).toEqual(['https://oud-lane.example']);
});

test('it says why it is there, and once hidden it stays away when its row is built anew', async () => {
  const { unmount } = show();
  await choose('Why am I seeing this?');
  expect(useTold.getState().alerts.at(-1)).toMatchObject({
    title: 'Why am I seeing this ad?',
    message: 'You follow photography.',
  });
  await choose('Hide this ad');
  expect(screen.queryByText('Layl')).toBeNull();
  unmount();
  show();
  expect(screen.queryByText('Layl')).toBeNull();
  show({ deliveryId: 'another' });
  expect(screen.getByText('Layl')).toBeTruthy();
});
