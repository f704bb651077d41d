/*
 * Renders the promotions and the brands with real navigation around them and checks the picture
 * addresses that reach the image component. It collects them from the props of the elements as
 * they are created, not from the page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { Image } from 'expo-image';
import { expect, test } from 'vitest';
import { rewriteElements } from '#/core/element/elements';
import { BrandList, PromoSlider } from './sections';

test('promotions and brands get their pictures from the media host, or from where the server says', () => {
  const sources: unknown[] = [];
  // This has to be in place before the render, or the first images would be missed. The props go
  // back unchanged.
  rewriteElements((type, props) => {
    if (type === Image) sources.push(props.source);
    return props;
  });
  const place = { latitude: 25.2, longitude: 55.3, address: '' };
  const brands = ['karak.jpg', 'https://cdn.example/tea.jpg'].map((image) => ({ _id: image, name: 'Karak', image }));
  render(
    <NavigationContainer>
      <PromoSlider promos={[{ _id: '1', image: 'uploads/promo.jpg' }]} place={place} />
      <BrandList brands={brands} place={place} />
    </NavigationContainer>,
  );
  // The order is that of rendering: the promotion, then both brands. Only the end of an address is
  // compared, except for the full one, whose ^ demands that nothing was put before it.
  expect(sources).toEqual(
    ['/uploads/promo.jpg', '/uploads/brand/optimized/karak.jpg', '^https://cdn.example/tea.jpg'].map((address) => ({
      uri: expect.stringMatching(`${address}$`),
    })),
  );
});
