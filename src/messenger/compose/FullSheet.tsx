import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rootBottomInset, useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { SearchField } from '#/ui/form/SearchField';
import { IconButton } from '#/ui/IconButton';
import { Overlay } from '#/ui/Overlay';

interface FullSheetProps extends PropsWithChildren {
  /** Its name for screen readers. */
  label: string;
  /** Laid out in a row; holds the way to close it. */
  header: ReactNode;
  onClose: () => void;
}

/** A sheet that covers the whole screen. Draw it only while it is open. */
export const FullSheet = (props: FullSheetProps) => (
  <Overlay onBack={props.onClose} style={styles.page}>
    <Content {...props} />
  </Overlay>
);

interface SearchSheetProps extends Omit<FullSheetProps, 'header'> {
  query: string;
  onQuery: (query: string) => void;
}

/** The same over a list of people to choose from. */
export const SearchSheet = ({ query, onQuery, ...sheet }: SearchSheetProps) => (
  <FullSheet
    {...sheet}
    header={
      <>
        <IconButton icon="close" label="Close" onPress={sheet.onClose} />
        <SearchField placeholder="Search contact..." value={query} onChangeText={onQuery} style={styles.search} />
      </>
    }
  />
);

/** A header with "Cancel" and a title. */
export const TitleRow = ({
  title,
  disabled,
  onCancel,
}: {
  title: string;
  disabled?: boolean;
  onCancel: () => void;
}) => (
  <>
    <View style={styles.side}>
      <Pressable role="button" disabled={disabled} hitSlop={12} onPress={() => onCancel()}>
        <Text style={[styles.cancel, disabled && styles.off]}>Cancel</Text>
      </Pressable>
    </View>
    <Text accessibilityRole="header" style={D.font.title}>
      {title}
    </Text>
    <View style={styles.side} />
  </>
);

function Content({ label, header, children }: FullSheetProps) {
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardOcclusion();
  const paddingBottom = keyboard ? keyboard + rootBottomInset() : insets.bottom;
  return (
    <View role="dialog" aria-label={t(label)} style={[styles.column, { paddingTop: insets.top, paddingBottom }]}>
      <View style={styles.header}>{header}</View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  search: { flex: 1, backgroundColor: D.raised },
  side: { flex: 1, alignItems: 'flex-start' },
  cancel: { ...D.font.name, color: D.primary },
  off: { opacity: 0.5 },
  page: { backgroundColor: D.surface },
  column: { flex: 1, width: '100%', maxWidth: D.column.wide, alignSelf: 'center' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.lg,
    height: 58,
    paddingHorizontal: D.space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
});
