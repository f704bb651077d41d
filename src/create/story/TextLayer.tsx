import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { UserText } from '#/ui/UserText';
import { type StoryTextLayer, textLayerStyle } from './textLayers';
import type { Box } from './transform';
import { type Transforms, useTransformStyle } from './useTransform';

interface TextLayerProps {
  layer: StoryTextLayer;
  transforms: Transforms;
  onBox: (box: Box) => void;
  /** For screen readers: fingers go to the canvas. */
  onEdit?: () => void;
}

export function TextLayer({ layer, transforms, onBox, onEdit }: TextLayerProps) {
  const moved = useTransformStyle(transforms, layer.id);
  return (
    <Animated.View
      accessible
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={onEdit}
      onLayout={({ nativeEvent: { layout } }) =>
        onBox({ x: layout.x, y: layout.y, width: layout.width, height: layout.height })
      }
      style={[styles.layer, moved]}
    >
      <UserText allowFontScaling={false} style={textLayerStyle(layer)}>
        {layer.text}
      </UserText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', top: '38%', alignSelf: 'center', maxWidth: '88%' } });
