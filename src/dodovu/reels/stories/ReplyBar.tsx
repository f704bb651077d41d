import { ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { shorten } from '#/core/shorten';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import type { Reply } from './useReply';

const QUICK_REACTIONS = ['😂', '😮', '😍', '😢', '👏', '🔥'];
const LONGEST = 1000;
const HEIGHT = 44;

export function ReplyBar({ name, reply }: { name: string; reply: Reply }) {
  const [firstName] = name.trim().split(' ');
  const placeholder = firstName ? t('Reply to {{name}}…', { name: shorten(firstName, 20) }) : t('Send message');
  const ready = !!reply.text.trim();
  const react = (emoji: string) => {
    if (reply.text.length + emoji.length <= LONGEST) reply.write(reply.text + emoji);
    reply.setReacting(false);
  };
  return (
    <>
      {reply.reacting ? (
        <View style={styles.reactions}>
          {QUICK_REACTIONS.map((emoji) => (
            <Pressable key={emoji} accessibilityRole="button" onPress={() => react(emoji)} style={styles.round}>
              <Text style={styles.emoji}>{emoji}</Text>
            </Pressable>
          ))}
        </View>
      ) : null}
      <View style={styles.bar}>
        <IconButton
          icon={reply.reacting ? 'happy' : 'happy-outline'}
          label="Quick reactions"
          disc={HEIGHT}
          color={V.text}
          fill={V.chip}
          onPress={() => reply.setReacting(!reply.reacting)}
        />
        <TextInput
          accessibilityLabel={t('Reply')}
          placeholder={placeholder}
          placeholderTextColor={V.textSecondary}
          value={reply.text}
          onChangeText={reply.write}
          maxLength={LONGEST}
          returnKeyType="send"
          keyboardAppearance="dark"
          blurOnSubmit={false}
          onSubmitEditing={() => reply.send()}
          onFocus={() => reply.setFocused(true)}
          onBlur={() => reply.setFocused(false)}
          style={[styles.field, reply.focused && styles.focused]}
        />
        {reply.sending ? (
          <ActivityIndicator color={V.text} style={styles.round} />
        ) : (
          <IconButton
            icon="send"
            label="Send reply"
            size={19}
            disc={HEIGHT}
            color={V.text}
            fill={ready ? V.accent : V.chip}
            disabled={!ready}
            onPress={() => reply.send()}
          />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  reactions: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: V.space.xs,
    borderRadius: V.radius.pill,
    backgroundColor: V.scrimStrong,
  },
  round: { width: HEIGHT, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 28, color: V.text },
  bar: { flexDirection: 'row', alignItems: 'center', gap: V.space.sm },
  field: {
    flex: 1,
    minWidth: 0,
    height: HEIGHT,
    paddingHorizontal: V.space.lg,
    paddingVertical: 0,
    borderRadius: HEIGHT / 2,
    borderWidth: 1,
    borderColor: V.textTertiary,
    backgroundColor: V.chip,
    fontSize: 15,
    color: V.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: V.textSecondary, backgroundColor: V.scrimStrong },
});
