import { Pressable, StyleSheet, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Sheet } from '#/ui/Sheet';

const colors =
  '#FF6F91 #FFC75F #F9F871 #F28B82 #FBBC04 #FFF475 #CCFF90 #A7FFEB #CBF0F8 #AECBFA #D7AEFB #FDCFE8 #E6C9A8 #E8EAED #74EBD5 #ACB6E5 #9FACE6'.split(
    ' ',
  );

interface ColorModalProps {
  visible: boolean;
  onSelect: (color: string) => void;
  onClose: () => void;
}

export const ColorModal = ({ visible, onSelect, onClose }: ColorModalProps) => (
  <Sheet visible={visible} title="Background color" onClose={onClose}>
    <View style={styles.grid}>
      {colors.map((color) => (
        <Pressable
          key={color}
          accessibilityRole="button"
          accessibilityLabel={color}
          onPress={() => {
            onSelect(color);
            onClose();
          }}
          style={[styles.swatch, { backgroundColor: fixedColor(color) }]}
        />
      ))}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: D.space.md, padding: D.space.md },
  swatch: {
    width: '22%',
    height: 50,
    marginHorizontal: '1.5%',
    borderRadius: D.radius.lg,
    borderWidth: 1,
    borderColor: D.hairline,
  },
});
