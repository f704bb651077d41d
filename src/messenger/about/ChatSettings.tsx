import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { alertFailure } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { AlertText } from '#/ui/AlertText';
import { Button } from '#/ui/form/Button';
import { ScrollScreen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { lookUpConversation, setTimer } from '../conversation/conversationApi';
import { timerOptions } from '../settings/forms';

/** After how long the new messages of one conversation disappear. */
export default function ChatSettings({ route }: ScreenProps<'ChatSettings'>) {
  const { partner, type = 'private' } = route.params;
  const { data, status, error, reload, change } = useServerData({
    name: ['chat-timer', type, partner],
    load: () => lookUpConversation({ partner, type }),
    enabled: useIsFocused(),
    gcTime: 0,
  });
  const choose = useAction(
    async (conversationId: string, seconds: number) => {
      await setTimer(conversationId, seconds);
      change((lookup) => ({ ...lookup, disappearingSeconds: seconds }));
    },
    (failure) => alertFailure(failure, CHECK_CONNECTION, 'Could not update timer'),
  );
  const conversationId = data?.conversationId;

  return (
    <ScrollScreen title="Disappearing messages" contentStyle={styles.page}>
      <View style={styles.disc}>
        <Ionicons name="timer-outline" size={44} color={D.primary} />
      </View>
      <Text style={styles.line}>This timer applies to new messages sent after the change.</Text>
      {error ? (
        <>
          <AlertText style={[styles.line, { color: D.danger }]}>
            {serverMessage(error, 'Could not load conversation settings')}
          </AlertText>
          <Button title="Retry" variant="outline" onPress={() => void reload()} />
        </>
      ) : null}
      {status === 'loading' ? <Spinner /> : null}
      {data && !conversationId ? (
        <Text style={styles.hint}>Send a message first to create this conversation.</Text>
      ) : null}
      {conversationId ? (
        <View style={[styles.options, choose.busy && styles.busy]}>
          {timerOptions.map(([seconds, label]) => (
            <Button
              key={seconds}
              title={seconds === data.disappearingSeconds ? `✓ ${t(label)}` : label}
              variant={seconds === data.disappearingSeconds ? 'outline' : 'plain'}
              disabled={choose.busy}
              onPress={() => void choose.run(conversationId, seconds)}
            />
          ))}
        </View>
      ) : null}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: D.space.lg, padding: D.space.xxl },
  disc: {
    alignSelf: 'center',
    width: 88,
    height: 88,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  line: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
  hint: { ...D.font.name, textAlign: 'center' },
  options: { gap: D.space.md, marginTop: D.space.sm },
  busy: { opacity: 0.5 },
});
