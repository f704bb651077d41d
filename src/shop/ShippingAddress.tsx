import { useEffect, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import * as v from 'valibot';
import { group, text } from '#/core/net/schemas';
import { storage } from '#/core/storage';
import { DodovuPalette as D } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';

interface ShippingAddressProps {
  /** Without it the card shows the phone's last known place. */
  address?: string;
  onAddressLoaded?: (address: string) => void;
  onToggleModal?: (open: boolean) => void;
  accent?: string;
}

const Place = group({ address: text });

/** Where the order goes. */
export function ShippingAddress({ address, onAddressLoaded, onToggleModal, accent = D.primary }: ShippingAddressProps) {
  const wide = useWindowDimensions().width >= 768;
  const [stored, setStored] = useState('');
  const shown = address || stored;

  useEffect(() => {
    void storage.getJson('USER_LOCATION').then((place) => setStored(v.parse(Place, place).address));
  }, []);
  useEffect(() => {
    onAddressLoaded?.(shown);
  }, [shown, onAddressLoaded]);

  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text style={[D.font.meta, wide && { fontSize: 15 }]}>Delivery Location</Text>
        <Text notranslate={!!shown} numberOfLines={2} style={[D.font.name, wide && { fontSize: 18 }]}>
          {shown || 'Select your address'}
        </Text>
      </View>
      <IconButton
        icon="location"
        label="Select your address"
        size={20}
        disc={40}
        color={D.onPrimary}
        fill={accent}
        onPress={() => onToggleModal?.(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    margin: D.space.lg,
    marginBottom: D.space.xs,
    padding: D.space.md,
    borderRadius: D.radius.lg,
    backgroundColor: D.page,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
});
