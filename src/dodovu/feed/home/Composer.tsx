import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import type { IconName } from '#/ui/IconButton';

interface ComposerProps {
  avatar?: string | null;
  onCompose: () => void;
  onLive: () => void;
  onPhoto: () => void;
  onFeeling: () => void;
}

/** The ways to publish something, at the top of the timeline. */
export function Composer({ avatar, onCompose, onLive, onPhoto, onFeeling }: ComposerProps) {
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("What's on your mind?")}
        onPress={onCompose}
        style={styles.line}
      >
        {({ pressed }) => (
          <>
            <Avatar image={avatar} />
            <View style={[styles.prompt, pressed && { backgroundColor: D.page }]}>
              <Text numberOfLines={1} style={styles.question}>
                What&apos;s on your mind?
              </Text>
            </View>
          </>
        )}
      </Pressable>
      <View style={styles.shortcuts}>
        <Shortcut icon="videocam" color="#F3425F" label="Live" onPress={onLive} />
        <Shortcut icon="images" color="#45BD62" label="Photo" onPress={onPhoto} />
        <Shortcut icon="happy" color="#F7B928" label="Feeling" onPress={onFeeling} />
      </View>
    </View>
  );
}

interface ShortcutProps {
  icon: IconName;
  color: string;
  label: string;
  onPress: () => void;
}

const Shortcut = ({ icon, color, label, onPress }: ShortcutProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    onPress={onPress}
    style={({ pressed }) => [styles.shortcut, pressed && { backgroundColor: D.page }]}
  >
    <Ionicons name={icon} size={20} color={color} />
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { backgroundColor: D.surface },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: D.card.padding },
  prompt: {
    flex: 1,
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: D.space.lg,
    borderRadius: D.radius.pill,
    borderWidth: 1,
    borderColor: D.divider,
  },
  question: { ...D.font.body, color: D.textSecondary },
  shortcuts: {
    flexDirection: 'row',
    marginHorizontal: D.card.padding,
    paddingVertical: 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  shortcut: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    minHeight: 44,
    borderRadius: D.radius.sm,
  },
  label: { ...D.font.action },
});
