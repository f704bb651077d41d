import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { logFailure } from '#/core/net/errors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { Button } from '#/ui/form/Button';
import { GrowingInput } from '#/ui/form/GrowingInput';
import { IconButton } from '#/ui/IconButton';
import { sendMessage } from './chatApi';
import type { Parties } from './records';

interface MessageFieldProps {
  parties: Parties;
  inSheet?: boolean;
  onSent: () => void;
}

/** Writes and sends a message. What couldn't be sent stays in the field. */
export function MessageField({ parties, inSheet, onSent }: MessageFieldProps) {
  const [text, setText] = useState('');
  const blank = !text.trim();
  const send = useAction(
    async () => {
      if (blank) return;
      await sendMessage(parties, text);
      // What was typed on meanwhile stays.
      setText((now) => (now.startsWith(text) ? now.slice(text.length) : now));
      onSent();
    },
    (error) => logFailure('Send error:', error),
  );
  return (
    <View style={[styles.row, !inSheet && styles.atEdge]}>
      <GrowingInput
        value={text}
        onChangeText={setText}
        placeholder={inSheet ? 'Type message...' : 'Type a message'}
        style={styles.input}
      />
      {inSheet ? (
        <Button title="Send" loading={send.busy} onPress={send.run} style={styles.button} />
      ) : send.busy ? (
        <ActivityIndicator color={D.primary} style={styles.icon} />
      ) : (
        <IconButton
          icon="send"
          label="Send"
          size={22}
          color={blank ? D.textTertiary : D.primary}
          disabled={blank}
          onPress={send.run}
          style={styles.icon}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: D.space.sm,
    paddingTop: D.space.sm,
    paddingHorizontal: D.space.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  atEdge: { paddingBottom: D.space.sm },
  input: { minHeight: 40, maxHeight: 120, paddingTop: 10, paddingBottom: 10, borderRadius: 20 },
  button: { height: 40, minWidth: 76 },
  icon: { width: 36, height: 40, opacity: 1 },
});
