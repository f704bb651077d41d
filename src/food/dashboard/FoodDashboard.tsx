import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import type { PickedPlace } from '#/core/places';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { LoadFailed } from '#/ui/LoadFailed';
import { ScrollScreen } from '#/ui/Screen';
import { SearchButton } from '#/ui/SearchButton';
import { useStripColor } from '#/ui/StatusBarGround';
import { foodForm, FoodColors } from '../FoodColors';
import { Icon } from '../Icon';
import { choosePlace, storedPlace, useChosenPlace } from '../place/chosenPlace';
import { MapModal } from '../place/MapModal';
import { MapModalChild } from '../place/MapModalChild';
import { SearchFoodModal } from '../search/SearchFoodModal';
import { CustomTabBar } from './CustomTabBar';
import { PulseLoader } from './PulseLoader';
import { RestaurantList } from './RestaurantList';
import { BrandList, CategoryList, CuisineList, PromoSlider } from './sections';
import { useDashboard } from './useDashboard';

type Page = { name: 'search' } | { name: 'map'; start?: PickedPlace } | { name: 'details'; place: PickedPlace };

export default function FoodDashboard({ route, navigation }: ScreenProps<'FoodDashboard'>) {
  const focused = useIsFocused();
  const chosen = useChosenPlace();
  const [page, setPage] = useState<Page>();
  const { place, dashboard, loading, failed, error, retry } = useDashboard(
    route.key,
    focused && page?.name !== 'details',
  );
  const inView = focused && !page;

  const close = () => setPage(undefined);
  const openMaps = async () => setPage({ name: 'map', start: chosen ?? (await storedPlace()) });
  function confirm(confirmed: PickedPlace) {
    setPage({ name: 'details', place: confirmed });
    choosePlace(route.key, confirmed);
  }

  const cover =
    page?.name === 'map' ? (
      <MapModal start={page.start} onLocationSelected={confirm} onClose={close} />
    ) : page?.name === 'details' ? (
      <MapModalChild place={page.place} onClose={close} />
    ) : (
      page && <SearchFoodModal onClose={close} />
    );

  return (
    <>
      <ScrollScreen
        header={
          <Header
            address={place?.address}
            inView={inView}
            onAddress={() => void openMaps()}
            onMenu={() => navigation.navigate('FoodProfile')}
            onSearch={() => setPage({ name: 'search' })}
          />
        }
        footer={<CustomTabBar place={place} moving={inView} onNoPlace={() => void openMaps()} />}
        cover={cover}
        contentStyle={styles.sections}
        scrollView={{ showsVerticalScrollIndicator: false }}
      >
        {place && dashboard ? (
          <>
            <CategoryList categories={dashboard.categories} place={place} />
            <PromoSlider promos={dashboard.promooffer} place={place} />
            <CuisineList cuisines={dashboard.foodcuisine} place={place} />
            <RestaurantList type="popular" restaurants={dashboard.resturant} place={place} />
            <RestaurantList type="discount" restaurants={dashboard.discountresturant} place={place} />
            <BrandList brands={dashboard.resturantbrand} place={place} />
          </>
        ) : failed ? (
          <LoadFailed error={error} onRetry={() => void retry()} />
        ) : place || loading ? null : (
          <EmptyState icon="location-outline" title="Where shall we deliver?">
            <Button title="Select your address" colors={foodForm} onPress={() => void openMaps()} />
          </EmptyState>
        )}
      </ScrollScreen>
      {loading && inView ? <PulseLoader text="Loading dashboard..." /> : null}
    </>
  );
}

const COLORS = [FoodColors.theme_bg, '#ff7675', '#e84395', '#e17055', '#e84393'];

interface HeaderProps {
  address?: string;
  inView: boolean;
  onAddress: () => void;
  onMenu: () => void;
  onSearch: () => void;
}

function Header({ address, inView, onAddress, onMenu, onSearch }: HeaderProps) {
  const navigation = useNavigation();
  const [index, setIndex] = useState(0);
  useEffect(() => {
    if (!inView) return;
    const timer = setInterval(() => setIndex((now) => (now + 1) % COLORS.length), 5000);
    return () => clearInterval(timer);
  }, [inView]);

  const backgroundColor = COLORS[index];
  useEffect(() => {
    if (!inView) return;
    useStripColor.setState(backgroundColor, true);
    return () => useStripColor.setState(useStripColor.getInitialState(), true);
  }, [inView, backgroundColor]);

  const dark = inView && index % 2 === 1;
  useEffect(() => navigation.setOptions({ statusBarStyle: dark ? 'dark' : 'light' }), [navigation, dark]);

  const white = FoodColors.theme_fg;
  return (
    <View style={[styles.header, { backgroundColor }]}>
      <View style={styles.top}>
        <Pressable role="button" aria-label={t('Delivery Location')} style={styles.place} onPress={onAddress}>
          <Icon type="Ionicons" name="location" size={20} color={white} />
          <Text notranslate numberOfLines={1} style={styles.address}>
            {address}
          </Text>
          <Icon type="MaterialIcons" name="keyboard-arrow-down" color={white} />
        </Pressable>
        <Pressable role="button" aria-label={t('Menu')} hitSlop={10} onPress={onMenu}>
          <Icon type="MaterialIcons" name="menu" color={white} />
        </Pressable>
      </View>
      <SearchButton title="Search your menu or restaurant" style={styles.search} onPress={onSearch} />
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: D.space.xl, paddingVertical: D.space.lg },
  header: { paddingHorizontal: D.space.lg, paddingBottom: D.space.md },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  place: { flexDirection: 'row', alignItems: 'center', gap: 6, width: '80%', minHeight: 52 },
  address: { ...D.font.name, flexShrink: 1, fontSize: 16, color: FoodColors.theme_fg },
  search: { backgroundColor: FoodColors.light_grey },
});
