import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { asNoun, t } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { COLOURS, FONTS, type StoryTextLayer } from './textLayers';
import { WhiteSlider } from './WhiteSlider';

const WHITE = fixedColor('#FFFFFF');

const alignments = {
  center: { icon: 'reorder-three-outline', next: 'left' },
  left: { icon: 'reorder-four-outline', next: 'right' },
  right: { icon: 'menu-outline', next: 'center' },
} as const;

const Strip = ({ children }: PropsWithChildren) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="always"
    contentContainerStyle={styles.row}
  >
    {children}
  </ScrollView>
);

export function TextStyleBar({
  layer,
  onChange,
}: {
  layer: StoryTextLayer;
  onChange: (layer: StoryTextLayer) => void;
}) {
  const change = (part: Partial<StoryTextLayer>) => onChange({ ...layer, ...part });
  const { icon, next } = alignments[layer.align];
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <IconButton
          icon={icon}
          label="Text alignment"
          disc={38}
          color={V.text}
          fill={V.glass}
          onPress={() => change({ align: next })}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('Text background')}
          aria-selected={layer.background}
          onPress={() => change({ background: !layer.background })}
          style={[styles.chip, styles.disc, layer.background && styles.filled]}
        >
          <UserText style={[styles.letter, layer.background && styles.dark]}>A</UserText>
        </Pressable>
        <LeftToRight style={styles.size}>
          <Ionicons name="text" size={13} color={V.text} />
          <WhiteSlider
            label={asNoun('Size')}
            minimumValue={16}
            maximumValue={64}
            value={layer.size}
            onValueChange={(size) => change({ size: Math.round(size) })}
          />
          <Ionicons name="text" size={22} color={V.text} />
        </LeftToRight>
      </View>
      <Strip>
        {FONTS.map(({ id, name, style }) => (
          <Pressable
            key={id}
            accessibilityRole="button"
            aria-selected={id === layer.font}
            onPress={() => change({ font: id })}
            style={[styles.chip, id === layer.font && styles.filled]}
          >
            <UserText style={[style, styles.font, id === layer.font && styles.dark]}>{name}</UserText>
          </Pressable>
        ))}
      </Strip>
      <Strip>
        {COLOURS.map((color) => (
          <Pressable
            key={color}
            accessibilityRole="button"
            accessibilityLabel={`${t('Colour')} ${color}`}
            aria-selected={color === layer.color}
            hitSlop={5}
            onPress={() => change({ color })}
            style={[styles.swatch, { backgroundColor: fixedColor(color) }, color === layer.color && styles.current]}
          />
        ))}
      </Strip>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingBottom: V.space.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: V.space.lg, paddingVertical: 5 },
  size: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: V.space.sm },
  chip: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: V.radius.pill,
    backgroundColor: V.glass,
  },
  disc: { width: 38, height: 38, alignItems: 'center', paddingHorizontal: 0 },
  filled: { backgroundColor: WHITE },
  letter: { fontSize: 18, fontWeight: '800', color: V.text },
  font: { fontSize: 14, textTransform: 'none', color: V.text },
  dark: { color: fixedColor('#000000') },
  swatch: { width: 30, height: 30, borderRadius: 15, borderWidth: 1.5, borderColor: WHITE },
  current: { borderWidth: 3, transform: [{ scale: 1.15 }] },
});
