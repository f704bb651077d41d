import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { Sheet } from '#/ui/Sheet';
import { DistanceSlider } from './DistanceSlider';

interface LocationFilterModalProps {
  visible: boolean;
  onApply: (kilometres: number) => void;
  onClose: () => void;
}

/** How far "nearby" reaches. A distance that was moved stays, also after "Cancel". */
export function LocationFilterModal({ visible, onApply, onClose }: LocationFilterModalProps) {
  const [distance, setDistance] = useState(1);
  const apply = () => {
    onApply(distance);
    onClose();
  };
  return (
    <Sheet visible={visible} onClose={onClose} title="Select Distance" scrolls={false}>
      <View style={styles.content}>
        <Text style={styles.distance}>{`${distance} KM`}</Text>
        <DistanceSlider value={distance} onChange={setDistance} />
        <Text style={D.font.meta}>1 KM – 10 KM</Text>
      </View>
      <View style={styles.buttons}>
        <Button title="Cancel" variant="grey" onPress={onClose} style={styles.button} />
        <Button title="Apply" onPress={apply} style={styles.button} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: D.space.xs, paddingTop: D.space.sm, paddingBottom: D.space.xxl },
  distance: { fontSize: 32, fontWeight: '800', color: D.text },
  buttons: { flexDirection: 'row', gap: D.space.md, paddingHorizontal: D.space.lg },
  button: { flex: 1 },
});
