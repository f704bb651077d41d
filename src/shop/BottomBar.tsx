import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Footer } from '#/ui/Footer';

/** A screen's footer: an amount and the button that leads on, side by side. */
export const BottomBar = ({ children }: PropsWithChildren) => <Footer style={styles.bar}>{children}</Footer>;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, backgroundColor: D.surface },
});
