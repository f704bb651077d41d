import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { compact } from '#/core/compact';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';
import type { Chat } from '../room/chat';

interface LiveRailProps {
  chat: Chat;
  /** It makes way for the keyboard, and keeps its hearts. */
  hidden: boolean;
  onComment: () => void;
  onGift: () => void;
  onShare: () => void;
}

export function LiveRail({ chat, hidden, onComment, onGift, onShare }: LiveRailProps) {
  const commentCount = useStore(chat.lines, (lines) => lines.length);
  // Hearts count on this phone only.
  const [likeCount, setLikeCount] = useState(0);
  const [scale] = useState(() => new Animated.Value(1));

  const like = () => {
    setLikeCount((count) => count + 1);
    Animated.sequence([
      Animated.timing(scale, { toValue: 1.35, duration: 110, easing: Easing.out(Easing.quad), useNativeDriver: true }),
      Animated.spring(scale, { toValue: 1, friction: 3, useNativeDriver: true }),
    ]).start();
  };

  if (hidden) return null;
  return (
    <View style={styles.rail}>
      <Animated.View style={{ transform: [{ scale }] }}>
        <RailButton
          icon={likeCount ? 'heart' : 'heart-outline'}
          size={V.rail.icon + 2}
          color={likeCount ? V.accent : V.text}
          name="Like"
          label={compact(likeCount)}
          onPress={like}
        />
      </Animated.View>
      <RailButton icon="chatbubble-ellipses" name="Comments" label={compact(commentCount)} onPress={onComment} />
      <RailButton icon="gift" color={V.accent} name="Gift" label="Gift" onPress={onGift} />
      <RailButton icon="arrow-redo" name="Share" label="Share" onPress={onShare} />
    </View>
  );
}

interface RailButtonProps {
  icon: IconName;
  size?: number;
  color?: string;
  /** For screen readers. */
  name: string;
  label: string;
  onPress: () => void;
}

const RailButton = ({ icon, size = V.rail.icon, color = V.text, name, label, onPress }: RailButtonProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={t(name)} onPress={onPress} style={styles.button}>
    <Ionicons name={icon} size={size} color={color} style={V.textShadow} />
    <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.label}>
      {label}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  rail: { gap: V.space.md, paddingBottom: V.space.xs },
  button: { width: 66, alignItems: 'center' },
  label: { ...V.font.railCount, ...V.textShadow, lineHeight: 18, maxWidth: '100%' },
});
