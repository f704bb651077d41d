import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { isDropped } from '#/core/net/http';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { LoadFailed } from '#/ui/LoadFailed';
import { ScrollScreen } from '#/ui/Screen';
import { SearchButton } from '#/ui/SearchButton';
import { getHome } from '../browse/catalogueApi';
import { Placeholders } from '../browse/Placeholders';
import { DiscountPopup } from './DiscountPopup';
import { Footer } from './Footer';
import { Offerlist } from './Offerlist';
import { CategoryList, RecommandProduct } from './Rails';
import { Slider } from './Slider';

const DEALS_AFTER = 1000;

const loadHome = (signal: AbortSignal) =>
  getHome(signal).catch((error) => {
    if (!isDropped(error)) alert('Error fetching sliders');
    throw error;
  });

export default function ShoppingDashboard({ navigation }: ScreenProps<'ShoppingDashboard'>) {
  const focused = useIsFocused();
  const home = useServerData({ name: ['shop home'], load: loadHome });
  const { sliders = [], categories = [], productGroups = [] } = home.data ?? {};
  const [dealsDue, setDealsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setDealsDue, DEALS_AFTER, true);
    return () => clearTimeout(timer);
  }, []);
  const openGroup = (showcasecategory?: string) =>
    navigation.navigate('GroupShopmore', { title: { showcasecategory } });

  return (
    <ScrollScreen footer={<Footer navigation={navigation} focused={focused} />} contentStyle={styles.content}>
      {home.status === 'loading' ? (
        <Placeholders columns={3} />
      ) : (
        <>
          <View style={styles.header}>
            <Ionicons name="qr-code-outline" size={22} color={D.text} />
            <SearchButton onPress={() => navigation.navigate('ShoppingSearchscreen')} style={styles.search} />
            <Ionicons name="notifications-outline" size={24} color={D.text} />
          </View>
          <Slider sliderdata={sliders} playing={focused} />
          <Offerlist onOpen={openGroup} />
          <CategoryList categories={categories} />
          {productGroups.map(({ showcasecategory, products }, index) => (
            <RecommandProduct
              key={index}
              title={showcasecategory || 'Recommended'}
              products={products}
              onShopMore={() => openGroup(showcasecategory)}
            />
          ))}
          {home.status === 'failed' ? <LoadFailed error={home.error} onRetry={() => void home.reload()} /> : null}
        </>
      )}
      {/* It would lie over whatever the user has opened within that second. */}
      <DiscountPopup visible={dealsDue && focused} onClose={() => setDealsDue(false)} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: D.space.md, paddingVertical: D.space.sm },
  header: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, paddingHorizontal: D.space.lg },
  search: { flex: 1 },
});
