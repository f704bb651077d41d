import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

/** A screen's footer: an amount and the button that leads on, side by side. */
export const BottomBar = ({ children }: PropsWithChildren) => <View style={styles.bar}>{children}</View>;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
    backgroundColor: D.surface,
  },
});
