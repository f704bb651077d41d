/*
 * Draws a card's dots button and, while it is open, a modal panel of entries near the place that
 * was pressed. One piece of state drives it: the press stores a height on the screen, and a stored
 * height is what mounts the panel. The panel holds no state of its own; it gets a callback that
 * clears the height, and uses it for a press beside the menu, a back request and a chosen entry
 * alike.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { WIDEST } from '#/shell/goTab';
import type { GroupOfPost } from '../PostSection';

export type MenuEntry = NonNullable<GroupOfPost['actions']>[number];

/**
 * Used both for the style of an entry and for working out the panel's height, so the two can't
 * drift apart.
 */
const ENTRY_HEIGHT = 48;
const PADDING = 6;

/**
 * The three dots of a card, and what they open. The panel lies above the list: a short card is lower than its menu, and
 * phones don't hand on presses beside a card.
 */
export function PostMenu({ entries, label = 'Post options' }: { entries: MenuEntry[]; label?: string }) {
  // Undefined means closed. Zero is a valid height, so test against undefined and not for
  // truthiness.
  const [anchorY, setAnchorY] = useState<number>();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t(label)}
        hitSlop={4}
        onPress={({ nativeEvent }) => setAnchorY(nativeEvent.pageY + 16)}
        style={({ pressed }) => [styles.dots, pressed && { backgroundColor: D.page }]}
      >
        <Ionicons name="ellipsis-horizontal" size={20} color={D.textSecondary} />
      </Pressable>
      {anchorY === undefined ? null : (
        <Panel entries={entries} anchorY={anchorY} onClose={() => setAnchorY(undefined)} />
      )}
    </>
  );
}

/**
 * Labels serve as React keys, so no two entries of one menu may share a label.
 */
function Panel({ entries, anchorY, onClose }: { entries: MenuEntry[]; anchorY: number; onClose: () => void }) {
  const window = useWindowDimensions();
  // Half of what the window has beyond WIDEST, which keeps the panel at the edge of a centred
  // column; 0 on a narrower window.
  const beside = Math.max(0, (window.width - WIDEST) / 2);
  // Worked out, not measured, so the panel can be placed in its first render. Three entries make 3
  // * 48 + 12 = 156; in a window 844 high the top is then at most 844 - 156 - 24 = 664, however
  // low the press was.
  const height = entries.length * ENTRY_HEIGHT + 2 * PADDING;
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="fade" onRequestClose={onClose}>
      <Pressable accessibilityLabel={t('Close')} style={StyleSheet.absoluteFill} onPress={onClose} />
      <View
        role="menu"
        style={[
          styles.panel,
          { top: Math.max(0, Math.min(anchorY, window.height - height - 24)), end: beside + D.card.padding },
        ]}
      >
        {entries.map(({ label, icon, danger, onPress }) => {
          const color = danger ? '#B42318' : '#374151';
          return (
            <Pressable
              key={label}
              role="menuitem"
              accessibilityLabel={t(label)}
              onPress={() => {
                // Closing comes first, so the menu goes away even if the action throws.
                onClose();
                onPress();
              }}
              style={({ pressed }) => [styles.entry, pressed && { backgroundColor: D.page }]}
            >
              <Ionicons name={icon as ComponentProps<typeof Ionicons>['name']} size={21} color={color} />
              <Text numberOfLines={1} style={[styles.label, { color }]}>
                {label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  dots: { width: 36, height: 36, marginTop: 1, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  panel: {
    position: 'absolute',
    minWidth: 210,
    maxWidth: 300,
    paddingVertical: PADDING,
    borderRadius: D.radius.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
    backgroundColor: D.surface,
    boxShadow: '0 6px 24px rgba(0,0,0,0.2)',
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, height: ENTRY_HEIGHT, paddingHorizontal: 16 },
  label: { fontSize: 15, fontWeight: '500', flexShrink: 1 },
});
