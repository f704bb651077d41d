import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { Image } from 'expo-image';
import { expect, test } from 'vitest';
import { rewriteElements } from '#/core/element/elements';
import { BrandList, PromoSlider } from './sections';

test('promotions and brands can get their pictures from the media host', () => {
  const sources: unknown[] = [];
  rewriteElements((type, props) => {
    if (type === Image) sources.push(props.source);
    return props;
  });
  const place = { latitude: 25.2, longitude: 55.3, address: '' };
  render(
    <NavigationContainer>
      <PromoSlider promos={[{ _id: '1', image: 'uploads/promo.jpg' }]} place={place} />
      <BrandList brands={[{ _id: '1', name: 'Karak', image: 'karak.jpg' }]} place={place} />
    </NavigationContainer>,
  );
  expect(sources).toEqual(
    ['promo.jpg', 'brand/optimized/karak.jpg'].map((path) => ({ uri: expect.stringMatching(`/uploads/${path}$`) })),
  );
});
