import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { IconButton } from '#/ui/IconButton';
import { useChat } from '../conversation/chat';

/** Everything below the list of messages. */
export function Composer() {
  const chat = useChat();
  const [text, setText] = useState('');

  function change(next: string) {
    setText(next);
    chat.typed();
  }

  function send() {
    setText('');
    void chat.send({ messagetype: 'text', text });
  }

  return (
    <View style={{ flexDirection: 'row', padding: 8 }}>
      <TextInput
        placeholder="Type a message"
        value={text}
        onChangeText={change}
        onBlur={chat.markSeen}
        style={{ flex: 1 }}
      />
      <IconButton icon="send" label="Send message" disabled={!text.trim()} onPress={send} />
    </View>
  );
}
