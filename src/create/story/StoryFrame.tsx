import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton, type IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';

interface StoryFrameProps extends PropsWithChildren {
  /** At the top, across from the cross. */
  tools?: ReactNode;
  /** Something with a way back of its own lies on top: no cross then. */
  covered?: boolean;
  /** Under the canvas. */
  footer: ReactNode;
  locked: boolean;
  onClose: () => void;
}

/** Camera and editor have the same frame, so that a photo stays where it was taken. */
export function StoryFrame({ tools, covered, footer, locked, onClose, children }: StoryFrameProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <View style={styles.canvas}>
        {children}
        {covered ? null : (
          <View pointerEvents="box-none" style={styles.top}>
            <IconButton
              icon="close"
              label="Close story camera"
              disc={44}
              color={V.text}
              fill={V.scrimStrong}
              disabled={locked}
              onPress={onClose}
            />
            <View pointerEvents="box-none" style={styles.tools}>
              {tools}
            </View>
          </View>
        )}
      </View>
      <View style={styles.footer}>{footer}</View>
    </View>
  );
}

interface ToolProps {
  title: string;
  /** For screen readers. */
  label: string;
  /** "Aa" without one. */
  icon?: IconName;
  disabled: boolean;
  onPress: () => void;
}

export const Tool = ({ title, label, icon, disabled, onPress }: ToolProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.tool, (pressed || disabled) && { opacity: 0.5 }]}
  >
    <View style={styles.disc}>
      {icon ? <Ionicons name={icon} size={22} color={V.text} /> : <UserText style={styles.letters}>Aa</UserText>}
    </View>
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </Pressable>
);

interface WordProps {
  title: string;
  strong?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A button that is only its word. */
export const Word = ({ title, strong, disabled, onPress }: WordProps) => (
  <Pressable accessibilityRole="button" hitSlop={8} disabled={disabled} onPress={onPress} style={styles.word}>
    <Text style={[V.font.name, !strong && styles.quiet]}>{title}</Text>
  </Pressable>
);

export const Hint = ({ children }: { children: string }) => <Text style={styles.hint}>{children}</Text>;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: V.background, userSelect: 'none' },
  canvas: {
    flex: 1,
    width: '100%',
    maxWidth: D.column.form,
    overflow: 'hidden',
    borderRadius: V.radius.lg,
    backgroundColor: '#111',
  },
  top: {
    position: 'absolute',
    top: V.space.md,
    start: V.space.md,
    end: V.space.sm,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
  tools: { flexDirection: 'row', gap: 2 },
  footer: {
    height: 96,
    width: '100%',
    maxWidth: D.column.form,
    alignItems: 'center',
    justifyContent: 'center',
    gap: V.space.sm,
    paddingHorizontal: V.space.md,
  },
  tool: { minWidth: 52, alignItems: 'center', gap: 3 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.scrimStrong,
  },
  letters: { fontSize: 17, fontWeight: '700', color: V.text },
  title: { fontSize: 11, fontWeight: '600', color: V.text, ...V.textShadow },
  word: { height: 44, justifyContent: 'center' },
  quiet: { fontWeight: '400', color: V.textSecondary },
  hint: { ...V.font.meta, textAlign: 'center' },
});
