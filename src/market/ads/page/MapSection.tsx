import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import { MapView } from '#/ui/MapView';
import { Overlay } from '#/ui/Overlay';
import { Screen } from '#/ui/Screen';
import streets from '../../../../assets/map/map-blur.png';

/** Central Dubai, for every ad. */
const point = { latitude: 25.2048, longitude: 55.2708 };

export function MapSection({ locationName }: { locationName: string }) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <View style={styles.block}>
      <Image source={streets} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Button title="Show Map" icon="location" onPress={() => setOpen(true)} style={styles.show} />
      {open ? (
        <Overlay slides onBack={close}>
          <Screen title="Location" closes onBack={close} width="100%">
            <PlaceMap title={locationName || t('Location')} />
          </Screen>
        </Overlay>
      ) : null}
    </View>
  );
}

function PlaceMap({ title }: { title: string }) {
  const [ready, setReady] = useState(false);
  // A map that is made while the sheet slides in makes it stutter.
  useEffect(() => {
    const timer = setTimeout(setReady, 300, true);
    return () => clearTimeout(timer);
  }, []);
  if (ready) return <MapView center={point} span={0.05} marker={{ ...point, title }} style={styles.whole} />;
  return (
    <View style={[styles.whole, styles.loading]}>
      <ActivityIndicator size="large" color={D.primary} />
      <Text style={D.font.meta}>Loading map...</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    height: 250,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: D.radius.lg,
    overflow: 'hidden',
    // The picture lets it through, and so turns dark by night.
    backgroundColor: D.page,
  },
  show: { paddingHorizontal: D.space.xl },
  whole: { flex: 1 },
  loading: { alignItems: 'center', justifyContent: 'center', gap: D.space.md },
});
