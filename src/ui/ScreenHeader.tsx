import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

interface ScreenHeaderProps {
  title?: string;
  /** The title is somebody's name. */
  notranslate?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  onBack?: () => void;
  /** At the end of the row. */
  children?: ReactNode;
}

/** The top of a screen: a way back, the title, and whatever it offers. */
export function ScreenHeader({ title, notranslate, titleStyle, onBack, children }: ScreenHeaderProps) {
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('Back')}
        hitSlop={12}
        onPress={onBack ?? (() => navigation.goBack())}
      >
        <Ionicons name="arrow-back" size={24} color={D.text} />
      </Pressable>
      <Text accessibilityRole="header" numberOfLines={1} notranslate={notranslate} style={[styles.title, titleStyle]}>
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
    gap: 16,
    minHeight: 52,
    paddingHorizontal: 16,
    backgroundColor: D.surface,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  title: { ...D.font.title, flex: 1 },
});
