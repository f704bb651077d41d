import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Field } from '#/ui/form/Field';
import { IconButton } from '#/ui/IconButton';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { sendDraft } from '../sending/send';
import { onMessageChange } from '../store/changes';
import type { ChatMessage } from '../store/message';
import { updateMessage } from './messageList';

/** For developers: what is typed here, with each message's client id and status. No control opens it. */
export default function ChatDetailsTest({ route: { params } }: ScreenProps<'ChatDetailsTest'>) {
  const { user } = useUser();
  const [messages, setMessages] = useState<ChatMessage[]>([]);
  const [text, setText] = useState('');

  useEffect(
    () =>
      onMessageChange((change) =>
        setMessages((now) =>
          'added' in change ? [...now, change.added] : updateMessage(now, change.id, change.changes),
        ),
      ),
    [],
  );

  function send() {
    const chat = { me: user?._id ?? '', partner: params.partner, type: params.type ?? 'private' };
    void sendDraft(chat, { messagetype: 'text', text });
    setText('');
  }

  return (
    <ScrollScreen
      title="Chat"
      contentStyle={styles.list}
      footer={
        <View style={styles.composer}>
          <View style={styles.field}>
            <Field label="Message" placeholder="Type a message" multiline value={text} onChangeText={setText} />
          </View>
          <IconButton icon="send" label="Send message" color={D.primary} disabled={!text.trim()} onPress={send} />
        </View>
      }
    >
      {messages.map((message) => (
        <View key={message.id} style={styles.bubble}>
          <UserText style={D.font.body}>{message.text}</UserText>
          <UserText style={D.font.tiny}>{message.id}</UserText>
          <UserText style={D.font.tiny}>{message.status}</UserText>
        </View>
      ))}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  list: { padding: D.space.md, gap: D.space.sm, alignItems: 'flex-end' },
  bubble: { maxWidth: '85%', padding: D.space.md, borderRadius: D.radius.lg, backgroundColor: D.primarySoft },
  composer: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, padding: D.space.md },
  field: { flex: 1 },
});
