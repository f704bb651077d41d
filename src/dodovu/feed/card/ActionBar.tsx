import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import type { PostReactions } from '#/core/session/interactions';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { reactionMeta, topReactions } from './reactions';
import { PickerRow } from './ReactionPicker';
import { useReactions } from './useReactions';

interface ActionBarProps {
  postId: string;
  /** The viewer. */
  userId?: string;
  reactions: PostReactions;
  commentCount: number;
  shareCount: number;
  onComment: () => void;
  onShare: () => void;
  onChanged?: (reactions: PostReactions) => void;
}

/** What people did with a post, and what the viewer can do. */
export default function ActionBar({
  postId,
  userId,
  reactions,
  commentCount,
  shareCount,
  onComment,
  onShare,
  onChanged,
}: ActionBarProps) {
  const { tally, react, busy } = useReactions({ postId, viewerId: userId, initial: reactions, onChange: onChanged });
  const [anchorY, setAnchorY] = useState<number>();
  const [scale] = useState(() => new Animated.Value(1));
  const mine = reactionMeta(tally.myReaction);

  const choose = (kind: string) => {
    setAnchorY(undefined);
    void react(kind);
    if (busy || kind === tally.myReaction) return;
    Animated.sequence([
      Animated.timing(scale, { toValue: 1.25, duration: 110, easing: Easing.out(Easing.quad), useNativeDriver: true }),
      Animated.spring(scale, { toValue: 1, friction: 4, useNativeDriver: true }),
    ]).start();
  };

  return (
    <View>
      <ReactionSummary {...tally} commentCount={commentCount} shareCount={shareCount} onPressComments={onComment} />
      <View style={styles.buttons}>
        <ActionButton
          label={mine?.label ?? 'Like'}
          color={mine?.color}
          onPress={() => choose(tally.myReaction ?? 'like')}
          onLongPress={({ nativeEvent }) => setAnchorY(nativeEvent.pageY)}
          icon={
            <Animated.View style={{ transform: [{ scale }] }}>
              {mine ? (
                <Text style={styles.mine}>{mine.emoji}</Text>
              ) : (
                <Ionicons name="thumbs-up-outline" size={20} color={D.textSecondary} />
              )}
            </Animated.View>
          }
        />
        <ActionButton
          label="Comment"
          onPress={onComment}
          icon={<Ionicons name="chatbubble-outline" size={19} color={D.textSecondary} />}
        />
        <ActionButton
          label="Share"
          onPress={onShare}
          icon={<Ionicons name="arrow-redo-outline" size={21} color={D.textSecondary} />}
        />
      </View>
      {anchorY === undefined ? null : (
        <PickerRow anchorY={anchorY} onPick={choose} onDismiss={() => setAnchorY(undefined)} />
      )}
    </View>
  );
}

interface ActionButtonProps {
  label: string;
  icon: ReactNode;
  /** Set while it is on. */
  color?: string;
  onPress: () => void;
  onLongPress?: (event: GestureResponderEvent) => void;
}

const ActionButton = ({ label, icon, color, onPress, onLongPress }: ActionButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    accessibilityState={{ selected: !!color }}
    delayLongPress={220}
    onPress={onPress}
    onLongPress={onLongPress}
    style={({ pressed }) => [styles.button, pressed && { backgroundColor: D.page }]}
  >
    {icon}
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={1.05}
      style={[styles.label, color ? { color, fontWeight: '700' } : null]}
    >
      {label}
    </Text>
  </Pressable>
);

interface ReactionSummaryProps extends PostReactions {
  commentCount: number;
  shareCount: number;
  onPressComments: () => void;
}

function whoReacted({ total, myReaction }: PostReactions) {
  if (!myReaction) return total;
  if (total < 2) return 'You';
  return total === 2 ? 'You and 1 other' : `You and ${total - 1} others`;
}

export function ReactionSummary({ commentCount, shareCount, onPressComments, ...tally }: ReactionSummaryProps) {
  if (!tally.total && !commentCount && !shareCount) return null;
  return (
    <View style={styles.summary}>
      <View style={styles.reactions}>
        {topReactions(tally.counts).map(({ key, emoji }, index) => (
          <View key={key} style={[styles.reaction, index > 0 && styles.nextReaction, { zIndex: 3 - index }]}>
            <Text style={styles.emoji}>{emoji}</Text>
          </View>
        ))}
        {tally.total ? (
          <Text numberOfLines={1} style={styles.reactors}>
            {whoReacted(tally)}
          </Text>
        ) : null}
      </View>
      {commentCount ? (
        <Pressable accessibilityRole="button" onPress={onPressComments}>
          <Text style={styles.count}>{commentCount === 1 ? '1 comment' : `${commentCount} comments`}</Text>
        </Pressable>
      ) : null}
      {shareCount ? <Text style={styles.count}>{shareCount === 1 ? '1 share' : `${shareCount} shares`}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: D.space.md,
    minHeight: 40,
    paddingHorizontal: D.card.padding,
  },
  reactions: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  reaction: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.surface,
  },
  nextReaction: { marginStart: -5 },
  emoji: { fontSize: 15, lineHeight: 20 },
  reactors: { ...D.font.meta, flexShrink: 1, marginStart: 5 },
  count: { ...D.font.meta, paddingVertical: 10 },
  buttons: {
    flexDirection: 'row',
    marginHorizontal: D.card.padding,
    paddingVertical: 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    minHeight: 44,
    borderRadius: D.radius.sm,
  },
  label: { ...D.font.action },
  mine: { fontSize: 18, lineHeight: 24 },
});
