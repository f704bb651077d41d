import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton, type IconName } from './IconButton';
import { Overlay } from './Overlay';

export interface MenuEntry {
  label: string;
  icon?: IconName;
  iconColor?: string;
  danger?: boolean;
  onPress: () => void;
}

interface MenuProps {
  entries: MenuEntry[];
  onClose: () => void;
  /** Where in the window the panel lies. */
  style: StyleProp<ViewStyle>;
}

const ENTRY_HEIGHT = 48;
const PADDING = 6;

/** A small panel of actions over everything else; choosing one closes it. */
export function Menu({ entries, onClose, style }: MenuProps) {
  return (
    <Overlay onBack={onClose} onBackdrop={onClose}>
      <View role="menu" style={[styles.panel, style]}>
        {entries.map(({ label, icon, iconColor, danger, onPress }) => {
          const color = danger ? '#B42318' : '#374151';
          return (
            <Pressable
              key={label}
              role="menuitem"
              accessibilityLabel={t(label)}
              onPress={() => {
                onClose();
                onPress();
              }}
              style={({ pressed }) => [styles.entry, pressed && { backgroundColor: D.page }]}
            >
              {icon ? <Ionicons name={icon} size={21} color={iconColor ?? color} /> : null}
              <Text numberOfLines={1} style={[styles.label, { color }]}>
                {label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </Overlay>
  );
}

type MenuButtonProps = Pick<MenuProps, 'entries'> &
  Omit<ComponentProps<typeof IconButton>, 'icon' | 'onPress'> & { icon?: IconName };

/** Three dots at the end of a row or a header, and the menu that they open beneath the finger. */
export function MenuButton({ entries, ...button }: MenuButtonProps) {
  const [pressedAt, setPressedAt] = useState<number>();
  return (
    <>
      <IconButton
        icon="ellipsis-horizontal"
        {...button}
        onPress={({ nativeEvent }) => setPressedAt(nativeEvent.pageY || 0)}
      />
      {pressedAt === undefined ? null : (
        <MenuBelow entries={entries} y={pressedAt} onClose={() => setPressedAt(undefined)} />
      )}
    </>
  );
}

function MenuBelow({ y, ...menu }: Omit<MenuProps, 'style'> & { y: number }) {
  const window = useWindowDimensions();
  const lowest = window.height - (menu.entries.length * ENTRY_HEIGHT + 2 * PADDING) - D.space.xxl;
  const besideColumn = Math.max(0, (window.width - D.column.wide) / 2);
  return (
    <Menu
      {...menu}
      style={{ top: Math.max(0, Math.min(y + D.space.lg, lowest)), end: besideColumn + D.space.md, minWidth: 210 }}
    />
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    maxWidth: 300,
    paddingVertical: PADDING,
    borderRadius: D.radius.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
    backgroundColor: D.surface,
    boxShadow: '0 6px 24px rgba(0,0,0,0.2)',
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    height: ENTRY_HEIGHT,
    paddingHorizontal: D.space.lg,
  },
  label: { fontSize: 15, fontWeight: '500', flexShrink: 1 },
});
