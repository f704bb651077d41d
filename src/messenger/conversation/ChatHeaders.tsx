import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { useStartCall } from '../calls/useStartCall';
import { useChat } from './chat';
import { useChatPartner } from './useChatPartner';

const button = { disc: 44, size: 22, color: D.primary };

export function ChatHeaders() {
  const navigation = useNavigation();
  const { partner, peer, deserted, type, userinfo } = useChat();
  const { name, image, line } = useChatPartner();
  const callee = peer ? { _id: peer, name, image: userinfo?.partner?.image || image } : undefined;
  const startCall = useStartCall(callee, userinfo?.conversationId);

  return (
    <View style={styles.row}>
      <IconButton icon="arrow-back" label="Back" disc={44} onPress={() => navigation.goBack()} />
      <Pressable
        accessibilityRole={peer ? 'button' : 'header'}
        disabled={!peer}
        onPress={() => navigation.navigate('ViewChatProfile', { partnerid: partner, partnername: name })}
        style={styles.who}
      >
        <Avatar image={image} group={type === 'group'} size={38} />
        <View style={styles.texts}>
          <UserText numberOfLines={1} style={styles.name}>
            {name}
          </UserText>
          {line ? (
            <Text numberOfLines={1} style={[styles.line, line === 'Typing...' && styles.typing]}>
              {line}
            </Text>
          ) : null}
        </View>
      </Pressable>
      {peer ? (
        <>
          <IconButton icon="call" label="Voice call" {...button} onPress={() => startCall('audio')} />
          <IconButton icon="videocam" label="Video call" {...button} onPress={() => startCall('video')} />
        </>
      ) : null}
      {deserted ? null : (
        <IconButton
          icon="ellipsis-vertical"
          label="Chat settings"
          {...button}
          onPress={() => navigation.navigate('ChatSettings', { partner, type })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: D.space.xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  who: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  texts: { flex: 1, alignItems: 'flex-start' },
  name: { ...D.font.name, fontSize: 16, maxWidth: '100%' },
  line: { ...D.font.tiny, color: D.textSecondary, maxWidth: '100%' },
  typing: { color: D.primary },
});
