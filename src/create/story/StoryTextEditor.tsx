import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';
import { focusSoon } from '#/ui/form/focusSoon';
import { IconButton } from '#/ui/IconButton';
import { Overlay } from '#/ui/Overlay';
import { Word } from './StoryFrame';
import { type StoryTextLayer, textLayerStyle } from './textLayers';
import { TextStyleBar } from './TextStyleBar';

const LONGEST = 220;

interface StoryTextEditorProps {
  /** What it opens with; a copy is edited. */
  layer: StoryTextLayer;
  placeholder: string;
  onDone: (layer: StoryTextLayer) => void;
  /** Missing for a new layer. */
  onDelete?: () => void;
  onCancel: () => void;
}

export const StoryTextEditor = (props: StoryTextEditorProps) => (
  <Overlay onBack={props.onCancel} style={styles.veil}>
    <Editor {...props} />
  </Overlay>
);

function Editor({ placeholder, onDone, onDelete, onCancel, ...props }: StoryTextEditorProps) {
  const [layer, setLayer] = useState(props.layer);
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardOcclusion();
  const paddingBottom = keyboard + insets.bottom;
  const input = useRef<TextInput>(null);

  // Android brings no keyboard for a field whose modal is still opening.
  useEffect(() => focusSoon(input), []);

  return (
    <View role="dialog" aria-label={t('Text')} style={[styles.page, { paddingTop: insets.top, paddingBottom }]}>
      <View style={styles.head}>
        <Word title="Cancel" onPress={onCancel} />
        {onDelete ? <IconButton icon="trash-outline" label="Delete" color={V.text} onPress={onDelete} /> : null}
        <Word title="Done" strong onPress={() => onDone(layer)} />
      </View>
      <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={styles.middle}>
        <LeftToRight>
          <TextInput
            ref={input}
            multiline
            scrollEnabled={false}
            allowFontScaling={false}
            maxLength={LONGEST}
            placeholder={placeholder}
            accessibilityLabel={t(placeholder)}
            placeholderTextColor={layer.background ? 'rgba(128,128,128,0.9)' : V.textTertiary}
            value={layer.text}
            onChangeText={(text) => setLayer({ ...layer, text })}
            style={[styles.field, textLayerStyle(layer)]}
          />
        </LeftToRight>
      </ScrollView>
      <TextStyleBar layer={layer} onChange={setLayer} />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { backgroundColor: 'rgba(0,0,0,0.88)' },
  page: { flex: 1, width: '100%', maxWidth: D.column.form, alignSelf: 'center' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: V.space.lg,
    paddingVertical: 6,
  },
  middle: { flexGrow: 1, justifyContent: 'center' },
  field: {
    alignSelf: 'center',
    maxWidth: '88%',
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    // A browser's field grows only when told to.
    ...({ fieldSizing: 'content' } as object),
  },
});
