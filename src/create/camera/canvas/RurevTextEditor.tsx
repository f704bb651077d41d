import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';
import { focusSoon } from '#/ui/form/focusSoon';
import { IconButton } from '#/ui/IconButton';
import { Overlay } from '#/ui/Overlay';
import { CLASSIC, RUREV_FONTS, type RurevFont, useFont } from './fonts';
import type { TextStyle } from './layers';
import { ChoiceRow, FontPill, Swatch } from './text/rows';
import { SizeWedge } from './text/SizeWedge';
import { TypingPage } from './text/TypingPage';

const GRADIENT_SWATCHES = [
  ['#000000', '#000000'],
  ['#FFFFFF', '#FFFFFF'],
  ['#ff9a9e', '#fad0c4'],
  ['#a18cd1', '#fbc2eb'],
  ['#fbc2eb', '#a6c1ee'],
  ['#fdcbf1', '#e6dee9'],
  ['#a1c4fd', '#c2e9fb'],
  ['#d4fc79', '#96e6a1'],
  ['#84fab0', '#8fd3f4'],
  ['#fccb90', '#d57eeb'],
  ['#e0c3fc', '#8ec5fc'],
  ['#f093fb', '#f5576c'],
];

const ALIGNMENTS = {
  left: { next: 'center', lines: 'flex-start' },
  center: { next: 'right', lines: 'center' },
  right: { next: 'left', lines: 'flex-end' },
} as const;

const ON = '#007AFF';

/** What outlasts an opening. None of it is drawn on the canvas. */
interface Kept {
  font: RurevFont;
  alignment: keyof typeof ALIGNMENTS;
  palette: boolean;
}

interface RurevTextEditorProps {
  /** It shows while it has a text to start from. */
  initial: TextStyle | undefined;
  /** The only way out; a blank text removes its layer. */
  onSave: (saved: TextStyle) => void;
}

/** Writes or changes a text layer, over the dimmed canvas. */
export function RurevTextEditor({ initial, onSave }: RurevTextEditorProps) {
  const [kept, setKept] = useState<Kept>({ font: CLASSIC, alignment: 'center', palette: false });
  if (!initial) return null;
  return (
    <Opened
      initial={{ ...initial, ...kept, font: initial.text ? kept.font : CLASSIC }}
      onSave={({ font, alignment, palette, ...saved }) => {
        setKept({ font, alignment, palette });
        onSave(saved);
      }}
    />
  );
}

type Draft = TextStyle & Kept;

function Opened({ initial, onSave }: { initial: Draft; onSave: (saved: Draft) => void }) {
  const [draft, setDraft] = useState(initial);
  const change = (changed: Partial<Draft>) => setDraft((former) => ({ ...former, ...changed }));
  const { text, color, fontSize, bgcolor, font, alignment, palette } = draft;
  const boxed = bgcolor !== 'transparent';
  const fontFamily = useFont(font);
  const input = useRef<TextInput>(null);

  // Android brings no keyboard for a field whose modal is still opening.
  useEffect(() => focusSoon(input), []);

  return (
    <Overlay style={styles.backdrop} onBack={() => onSave(draft)}>
      <TypingPage>
        <View style={styles.header}>
          <IconButton icon="text" label="Text" size={18} color={V.text} disc={38} fill={V.glass} />
          <IconButton icon="time-outline" label="Timer" size={20} color={V.text} disc={38} fill={V.glass} />
          <Pressable role="button" hitSlop={12} style={styles.done} onPress={() => onSave(draft)}>
            <Text style={styles.word}>Done</Text>
          </Pressable>
        </View>
        <Pressable accessible={false} tabIndex={-1} style={styles.middle} onPress={() => input.current?.focus()}>
          <TextInput
            ref={input}
            multiline
            placeholder="Start typing"
            placeholderTextColor={V.textTertiary}
            accessibilityLabel={t('Start typing')}
            value={text}
            onChangeText={(typed) => change({ text: typed })}
            style={[
              styles.input,
              { fontSize, fontFamily, textAlign: alignment },
              { color: fixedColor(color), backgroundColor: fixedColor(bgcolor) },
            ]}
          />
        </Pressable>
        <ChoiceRow>
          {RUREV_FONTS.map((one) => (
            <FontChoice key={one.family} font={one} chosen={one === font} onPress={() => change({ font: one })} />
          ))}
        </ChoiceRow>
        {palette ? (
          <ChoiceRow>
            {GRADIENT_SWATCHES.map(([from, to]) => (
              <Swatch
                key={from}
                from={from}
                to={to}
                size={45}
                chosen={from === bgcolor}
                onPress={() => change({ bgcolor: from })}
              />
            ))}
          </ChoiceRow>
        ) : null}
        <View style={styles.toolbar}>
          <View style={styles.tool}>
            <Text notranslate style={styles.word}>
              Aa
            </Text>
          </View>
          <IconButton
            icon="color-palette-outline"
            label="Color"
            color={palette ? ON : V.text}
            style={styles.tool}
            onPress={() => change({ palette: !palette })}
          />
          <Pressable
            role="button"
            aria-label={t('Alignment')}
            style={styles.tool}
            onPress={() => change({ alignment: ALIGNMENTS[alignment].next })}
          >
            <LeftToRight style={[styles.lines, { alignItems: ALIGNMENTS[alignment].lines }]}>
              {[20, 12, 17].map((width) => (
                <View key={width} style={[styles.line, { width }]} />
              ))}
            </LeftToRight>
          </Pressable>
          <Pressable
            role="switch"
            aria-label={t('Background')}
            aria-checked={boxed}
            style={styles.tool}
            onPress={() => change({ bgcolor: boxed ? 'transparent' : '#000000' })}
          >
            <View style={[styles.boxed, { borderColor: fixedColor(boxed ? ON : V.text) }]}>
              <Ionicons name="text" size={15} color={boxed ? ON : V.text} />
            </View>
          </Pressable>
        </View>
      </TypingPage>
      <SizeWedge size={fontSize} onChange={(size) => change({ fontSize: size })} />
    </Overlay>
  );
}

function FontChoice({ font, ...choice }: { font: RurevFont; chosen: boolean; onPress: () => void }) {
  return <FontPill label={font.label} family={useFont(font)} fill="#fff" ink="#000" {...choice} />;
}

const unframed = { outlineStyle: 'solid', outlineWidth: 0 } as const;

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0,0,0,0.6)' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: V.space.lg, paddingVertical: 12 },
  done: { marginStart: 'auto' },
  word: { fontSize: 18, fontWeight: '700', color: V.text },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 44, ...unframed },
  input: {
    maxWidth: '100%',
    maxHeight: '100%',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 10,
    ...unframed,
    // A browser's field grows only when told to.
    ...({ fieldSizing: 'content' } as object),
  },
  toolbar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginHorizontal: V.space.lg,
    marginTop: V.space.xs,
    borderRadius: V.radius.lg,
    backgroundColor: '#262626',
  },
  tool: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  lines: { gap: 4 },
  line: { height: 2, borderRadius: 1, backgroundColor: fixedColor('#fff') },
  boxed: { padding: 3, borderWidth: 1.5, borderRadius: 6 },
});
