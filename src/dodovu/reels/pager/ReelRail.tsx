import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useInteraction } from '#/core/session/interactions';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { useCommentCount } from '#/dodovu/feed/commentCount';
import { countOf, type DodovuPost } from '#/dodovu/feed/records';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { IconButton, type IconName } from '#/ui/IconButton';
import { showCaptions, useCaptionsOn } from './captionsChoice';
import { formatCount, segmentsOf } from './reel';
import type { ReelActions } from './useReelActions';

const YELLOW = '#FACE15';
const WHITE = fixedColor('#FFFFFF');

/** Half a screen: the rail has room for its icons only. */
const LOW_WINDOW = 480;

const followLabels = {
  none: 'Follow account',
  requested: 'Follow requested',
  following: 'Following. Tap to unfollow',
};

interface ReelRailProps {
  reel: DodovuPost;
  viewerId?: string;
  actions: ReelActions;
}

/** The column of what can be done with a reel. */
export function ReelRail({ reel, viewerId, actions: { own, like, follow, open } }: ReelRailProps) {
  const comments = useCommentCount(viewerId, reel);
  const shares = useInteraction(viewerId, 'shares', reel._id) ?? countOf(reel.shares);
  const captionsOn = useCaptionsOn();
  const low = useWindowDimensions().height < 640;
  const followed = follow.state !== 'none';
  return (
    <View pointerEvents="box-none" style={[styles.rail, { gap: low ? V.space.xs : V.space.md }]}>
      <View style={styles.owner}>
        <View style={styles.ring}>
          <Avatar image={reel.userInfo?.image} size={44} />
        </View>
        {own ? null : (
          <IconButton
            icon={followed ? 'checkmark' : 'add'}
            label={followLabels[follow.state]}
            size={16}
            disc={22}
            color={followed ? V.accent : V.text}
            fill={followed ? WHITE : V.accent}
            onPress={follow.toggle}
            style={styles.badge}
          />
        )}
      </View>
      <Action
        icon="heart"
        color={like.liked ? V.accent : V.text}
        text={formatCount(like.count)}
        label="Like reel"
        selected={like.liked}
        onPress={like.toggle}
      />
      <Action
        icon="chatbubble-ellipses"
        text={formatCount(comments)}
        label="Comments"
        onPress={() => open('comments')}
      />
      <Action
        icon="bookmark"
        color={reel.saved ? YELLOW : V.text}
        text={reel.saved ? 'Saved' : 'Save'}
        label={reel.saved ? 'Saved' : 'Save reel'}
        onPress={() => open('save')}
      />
      <Action
        icon="arrow-redo"
        text={shares ? formatCount(shares) : 'Share'}
        label="Share reel"
        onPress={() => open('share')}
      />
      <Action
        icon="star"
        color={YELLOW}
        text={reel.stars ? formatCount(reel.stars) : 'Give'}
        label="Give stars"
        onPress={() => open('gift')}
      />
      {segmentsOf(reel).length ? (
        <Action
          icon="logo-closed-captioning"
          text="CC"
          label="Captions"
          selected={captionsOn}
          crossedOut={!captionsOn}
          onPress={() => showCaptions(!captionsOn)}
        />
      ) : null}
    </View>
  );
}

interface ActionProps {
  icon: IconName;
  color?: string;
  text: string;
  /** For screen readers. */
  label: string;
  selected?: boolean;
  crossedOut?: boolean;
  onPress: () => void;
}

function Action({ icon, color = V.text, text, label, selected, crossedOut, onPress }: ActionProps) {
  const { height } = useWindowDimensions();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Ionicons name={icon} size={V.rail.icon} color={crossedOut ? V.textSecondary : color} style={V.textShadow} />
      {crossedOut ? <View style={styles.stroke} /> : null}
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.text, height < LOW_WINDOW && { display: 'none' }]}
      >
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rail: { position: 'absolute', end: 2, bottom: V.space.md, width: 64, alignItems: 'center' },
  owner: { alignItems: 'center', height: 62 },
  ring: { borderRadius: 24, borderWidth: 1.5, borderColor: WHITE },
  badge: { position: 'absolute', top: 36 },
  action: { width: 64, alignItems: 'center', paddingVertical: 2 },
  pressed: { transform: [{ scale: 0.88 }] },
  stroke: {
    position: 'absolute',
    top: 16,
    width: 38,
    height: 4,
    borderRadius: 2,
    borderWidth: 1,
    borderColor: V.scrimStrong,
    backgroundColor: WHITE,
    transform: [{ rotate: '-40deg' }],
  },
  text: { ...V.font.railCount, ...V.textShadow, lineHeight: 18, maxWidth: '100%' },
});
