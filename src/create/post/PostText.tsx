import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, TextInput, type ViewStyle } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { type ColorPair, type DraftProps, hasGradient, WHITE } from './draft';

const PLACEHOLDER = "What's on your mind?";

/** Fills its parent. */
export const Gradient = ({ pair, style }: { pair: ColorPair; style?: StyleProp<ViewStyle> }) => (
  <LinearGradient
    colors={[fixedColor(pair[0]), fixedColor(pair[1])]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={[StyleSheet.absoluteFill, style]}
  />
);

interface PostTextProps extends DraftProps {
  /** There is little room: it is only as high as its text. */
  compact: boolean;
}

export function PostText({ draft, change, compact }: PostTextProps) {
  const { text, size, color, align, background } = draft;
  const field = useRef<TextInput>(null);
  const gradient = hasGradient(draft);
  // One field for both looks: it keeps the cursor and the keyboard when the background changes.
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => field.current?.focus()}
      style={gradient && !compact && styles.block}
    >
      {gradient ? <Gradient pair={background} /> : null}
      <TextInput
        ref={field}
        multiline
        scrollEnabled={false}
        readOnly={draft.sending}
        placeholder={PLACEHOLDER}
        accessibilityLabel={t(PLACEHOLDER)}
        placeholderTextColor={gradient ? 'rgba(255,255,255,0.85)' : D.textTertiary}
        value={text}
        onChangeText={(typed) => change({ text: typed })}
        style={[
          styles.field,
          gradient
            ? [styles.centred, { fontSize: Math.max(22, size), color: fixedColor(color) }]
            : [
                styles.plain,
                { fontSize: Math.max(18, size), color: color === WHITE ? D.text : color },
                align && { textAlign: align },
              ],
          compact && styles.compact,
        ]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { minHeight: 300, justifyContent: 'center' },
  field: {
    position: 'relative',
    paddingHorizontal: D.space.lg,
    outlineStyle: 'solid',
    outlineWidth: 0,
    // A browser's field grows only when told to.
    ...({ fieldSizing: 'content' } as object),
  },
  plain: { minHeight: 150, paddingVertical: D.space.xs, textAlignVertical: 'top' },
  compact: { minHeight: 56 },
  centred: { paddingVertical: D.space.xxl, fontWeight: '700', textAlign: 'center' },
});
