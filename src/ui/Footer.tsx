import { StyleSheet, View, type ViewProps } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

/** What stays in view below a screen's content, under a line: mostly the button that leads on. */
export const Footer = ({ style, children }: Pick<ViewProps, 'style' | 'children'>) => (
  <View style={[styles.footer, style]}>{children}</View>
);

const styles = StyleSheet.create({
  footer: {
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
});
