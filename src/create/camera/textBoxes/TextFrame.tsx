import type { Dispatch, Ref, SetStateAction } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { fixedColor } from '#/core/theme/nightColor';
import { LeftToRight } from '#/platform/LeftToRight';
import { Drag } from './Drag';
import { changeBox, raiseBox, type TextBox } from './textBoxes';

interface TextFrameProps {
  picture?: string;
  background?: string;
  boxes: TextBox[];
  setBoxes: Dispatch<SetStateAction<TextBox[]>>;
  /** A double tap also brings a box to the front. */
  raises?: boolean;
  /** It shows nothing that isn't to be published. */
  bare: boolean;
  ref: Ref<View>;
}

/** What is published as one picture: a photo or a colour, with text boxes on it. */
export const TextFrame = ({ picture, background = '#000000', boxes, setBoxes, raises, bare, ref }: TextFrameProps) => (
  <GestureHandlerRootView style={StyleSheet.absoluteFill}>
    <View ref={ref} collapsable={false} style={[styles.frame, { backgroundColor: fixedColor(background) }]}>
      {/* Android can't flatten a picture that expo-image draws: it lies in the graphics memory. */}
      {picture ? <Image source={{ uri: picture }} resizeMode="cover" style={StyleSheet.absoluteFill} /> : null}
      <LeftToRight style={StyleSheet.absoluteFill}>
        {boxes.map((box) => (
          <Drag
            key={box.id}
            box={box}
            bare={bare}
            onPositionChange={(x, y) => setBoxes((all) => changeBox(all, box.id, { x, y }))}
            onDoubleTap={raises ? () => setBoxes((all) => raiseBox(all, box.id)) : undefined}
            onDelete={() => setBoxes((all) => all.filter(({ id }) => id !== box.id))}
          />
        ))}
      </LeftToRight>
    </View>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
