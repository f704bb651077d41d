/*
 * Lets the user pick one of the saved addresses for an order. A tap merely marks a row; the choice
 * reaches the parent with Apply, as the address text alone. The sheet is always visible, so the
 * parent shows and hides it by mounting and unmounting it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '#/shop/BottomBar';
import { type SavedAddress, useSavedAddresses } from '#/shop/savedAddresses';
import { Button } from '#/ui/form/Button';
import { OptionRow } from '#/ui/form/OptionRow';
import { Loaded } from '#/ui/Loaded';
import { NavRow } from '#/ui/NavRow';
import { Sheet } from '#/ui/Sheet';
import { foodForm, PINK } from '../FoodColors';

export function UserAddressModal({ onApply, onClose }: { onApply: (address: string) => void; onClose: () => void }) {
  const addresses = useSavedAddresses(true);
  // Compared by `_id` when the rows are drawn, so the mark survives a reload that brings new
  // objects for the same addresses.
  const [selected, setSelected] = useState<SavedAddress>();

  // Reports the address before closing, as closing lets the parent unmount the sheet. Cancel calls
  // `onClose` alone and leaves the parent's address as it was.
  function apply() {
    if (selected) onApply(selected.location);
    onClose();
  }

  const footer = (
    <BottomBar>
      <Button title="Cancel" variant="grey" style={styles.grow} onPress={onClose} />
      <Button title="Apply" colors={foodForm} disabled={!selected} style={styles.grow} onPress={apply} />
    </BottomBar>
  );
  return (
    <Sheet visible title="Delivery Address" footer={footer} onClose={onClose}>
      <Loaded from={addresses}>
        {(rows) =>
          // An address without its text can't tell anybody where to go.
          rows
            .filter(({ location }) => location)
            .map((row) => (
              <OptionRow
                key={row._id}
                notranslate
                icon="location-outline"
                label={row.location}
                selected={row._id === selected?._id}
                onPress={() => setSelected(row)}
              />
            ))
        }
      </Loaded>
      <NavRow title="Add New Address" icon="add" iconColor={PINK} end={null} />
    </Sheet>
  );
}

const styles = StyleSheet.create({ grow: { flex: 1 } });
