import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { MenuEntry } from './Menu';
import { Sheet } from './Sheet';
import { UserText } from './UserText';

export interface SheetAction extends Omit<MenuEntry, 'iconColor'> {
  /** A second line. */
  hint?: string;
}

interface ActionSheetProps {
  visible: boolean;
  /** Whom or what it is about, shown as it is written. */
  title?: string;
  /** Entries that are false or missing are left out, so the list can be built with conditions. */
  actions: (SheetAction | false | null | undefined)[];
  onClose: () => void;
}

/** The sheet is gone by then: iOS shows no alert and no other sheet while one is closing. */
const CLOSING = 250;

/** Things to do with something, in a sheet; choosing one closes it. */
export function ActionSheet({ visible, title, actions, onClose }: ActionSheetProps) {
  // The rows can still be pressed while the sheet fades out.
  const chosen = useRef(false);
  const choose = (action: SheetAction) => {
    if (chosen.current) return;
    chosen.current = true;
    onClose();
    setTimeout(() => {
      chosen.current = false;
      action.onPress();
    }, CLOSING);
  };
  return (
    <Sheet visible={visible} label="Options" onClose={onClose}>
      {title ? (
        <UserText accessibilityRole="header" numberOfLines={2} style={styles.title}>
          {title}
        </UserText>
      ) : null}
      {actions.map((action) => action && <Row key={action.label} {...action} onPress={() => choose(action)} />)}
    </Sheet>
  );
}

function Row({ label, icon = 'ellipse-outline', hint, danger, onPress }: SheetAction) {
  const color = danger ? D.danger : D.text;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
    >
      <View style={[styles.disc, danger && { backgroundColor: D.dangerSoft }]}>
        <Ionicons name={icon} size={20} color={color} />
      </View>
      <View style={styles.texts}>
        <Text style={[D.font.name, { color }]}>{label}</Text>
        {hint ? <Text style={D.font.meta}>{hint}</Text> : null}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { ...D.font.title, marginHorizontal: D.space.lg, marginVertical: D.space.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 56,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.fill,
  },
  texts: { flex: 1, gap: 1 },
});
