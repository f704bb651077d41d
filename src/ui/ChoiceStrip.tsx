import { type ReactElement, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { direction } from '#/platform/direction';

interface ChoiceStripProps extends Omit<ScrollViewProps, 'children' | 'onLayout' | 'onContentSizeChange'> {
  /** The place of the chosen one among the children; -1 for none. */
  chosen: number;
  children: ReactElement[];
  itemStyle?: StyleProp<ViewStyle>;
}

/** Tabs or chips in a line that scrolls sideways, and brings the chosen one to its middle. */
export function ChoiceStrip({ chosen, children, itemStyle, ...props }: ChoiceStripProps) {
  const scroll = useRef<ScrollView & { getInnerViewRef: () => View }>(null);
  const item = useRef<View>(null);
  const widths = useRef({ view: 0, content: 0 });

  function showChosen(animated: boolean) {
    const { view } = widths.current;
    const range = widths.current.content - view;
    if (!scroll.current || !view || range <= 0) return;
    item.current?.measureLayout(scroll.current.getInnerViewRef(), (x, _y, width) => {
      const fromLeft = Math.min(Math.max(0, x + (width - view) / 2), range);
      scroll.current?.scrollTo({ x: direction.scrollX(fromLeft, range), animated });
    });
  }

  function measured(width: Partial<typeof widths.current>) {
    Object.assign(widths.current, width);
    showChosen(false);
  }

  const follow = useEffectEvent(() => showChosen(true));
  useEffect(() => follow(), [chosen]);

  return (
    <ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...props}
      onLayout={({ nativeEvent }) => measured({ view: nativeEvent.layout.width })}
      onContentSizeChange={(width) => measured({ content: width })}
    >
      {children.map((child, index) => (
        <View key={child.key} ref={index === chosen ? item : undefined} style={itemStyle}>
          {child}
        </View>
      ))}
    </ScrollView>
  );
}
