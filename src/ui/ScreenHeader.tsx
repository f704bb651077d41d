import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { IconButton } from './IconButton';

export interface ScreenHeaderProps {
  title?: string;
  /** The title is somebody's name. */
  notranslate?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  onBack?: () => void;
  /** A cross in place of the arrow, for a form that is put away. */
  closes?: boolean;
  /** At the end of the row. */
  children?: ReactNode;
}

/** The top of a screen: a way back, the title, and whatever it offers. */
export function ScreenHeader({ title, notranslate, titleStyle, onBack, closes, children }: ScreenHeaderProps) {
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <IconButton
        icon={closes ? 'close' : 'arrow-back'}
        label={closes ? 'Close' : 'Back'}
        onPress={onBack ?? (() => navigation.goBack())}
      />
      <Text
        accessibilityRole={title ? 'header' : undefined}
        numberOfLines={1}
        maxFontSizeMultiplier={1.1}
        notranslate={notranslate}
        style={[styles.title, titleStyle]}
      >
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.lg,
    minHeight: 52,
    paddingHorizontal: D.space.lg,
    backgroundColor: D.surface,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  title: { ...D.font.title, flex: 1 },
});
