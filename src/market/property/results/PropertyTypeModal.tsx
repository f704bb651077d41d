import { StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Sheet } from '#/ui/Sheet';

interface PropertyTypeModalProps {
  visible: boolean;
  options: string[];
  onClose: () => void;
}

export const PropertyTypeModal = ({ visible, options, onClose }: PropertyTypeModalProps) => (
  <Sheet visible={visible} onClose={onClose} title="Filter Options" placement="center">
    {options.map((option) => (
      <Text key={option} style={styles.option}>
        {option}
      </Text>
    ))}
  </Sheet>
);

const styles = StyleSheet.create({
  option: { ...D.font.body, paddingHorizontal: D.space.lg, paddingVertical: D.space.md },
});
