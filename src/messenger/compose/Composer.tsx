import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, Text, type TextInput, useWindowDimensions, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { takeBackControl } from '#/platform/backControl';
import { givesWay, takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { focusSoon } from '#/ui/form/focusSoon';
import { GrowingInput } from '#/ui/form/GrowingInput';
import { IconButton } from '#/ui/IconButton';
import { later } from '#/ui/later';
import { Spinner } from '#/ui/Spinner';
import { Bars } from '../actions/Bars';
import { useTextSize } from '../bubble/sizes';
import { useChat, useChatState } from '../conversation/chat';
import { useMessengerSettings } from '../settings/useMessengerSettings';
import { LocationPickerModal } from './LocationPickerModal';
import { OptionsPanel } from './OptionsPanel';
import { RecordingPanel } from './RecordingPanel';
import { ShareContactModal } from './ShareContactModal';
import { useAttachments } from './useAttachments';
import { useDraft } from './useDraft';

const EmojiLoading = ({ retry }: { retry?: () => void }) => (
  <View style={styles.loading}>
    {retry ? <Button title="Try again" variant="outline" onPress={retry} /> : <Spinner />}
  </View>
);

// Its names in four languages weigh more than the rest of the chat.
const EmojiPicker = later(() => import('./emoji/EmojiPicker'), EmojiLoading);

type Panel = 'options' | 'emoji' | 'recording';

/** Everything below the list of messages. It holds the text itself, so that typing draws no bubble anew. */
export function Composer() {
  const chat = useChat();
  const replyTo = useChatState((state) => state.replyTo);
  const { enterIsSend } = useMessengerSettings().settings.chats;
  const { height } = useWindowDimensions();
  const textSize = useTextSize();
  const { text, change, insert, selection, onSelectionChange } = useDraft();
  const attach = useAttachments(chat);
  const input = useRef<TextInput>(null);
  const [panel, setPanel] = useState<Panel>();
  const [sheet, setSheet] = useState<'contact' | 'location'>();

  // The menu keeps the focus to itself until it has gone.
  useEffect(() => (replyTo ? focusSoon(input) : undefined), [replyTo]);

  // A panel stands in the keyboard's place, and goes as the keyboard would: leaving the chat would lose the text.
  const panelInFront = useIsFocused() && !!panel;
  useEffect(() => (panelInFront ? takeBackControl(() => setPanel(undefined)) : undefined), [panelInFront]);

  function toggle(wanted: Panel) {
    Keyboard.dismiss();
    setPanel(panel === wanted ? undefined : wanted);
  }

  function send() {
    if (!text.trim()) return;
    change('');
    void chat.send({ messagetype: 'text', text });
  }

  if (panel === 'recording') {
    return (
      <View style={styles.whole}>
        <RecordingPanel onClose={() => setPanel(undefined)} />
      </View>
    );
  }

  const padding = (44 - textSize.lineHeight) / 2;
  return (
    <View style={styles.whole}>
      {attach.uploading ? (
        <View style={styles.uploading}>
          <ActivityIndicator size="small" color={D.primary} />
          <Text style={D.font.meta}>Uploading…</Text>
        </View>
      ) : null}
      <Bars />

      <View style={styles.row}>
        <IconButton
          icon={panel === 'options' ? 'close-circle' : 'add-circle'}
          label="Add attachment"
          size={28}
          color={D.primary}
          onPress={() => toggle('options')}
          style={styles.tool}
        />
        <IconButton
          icon={panel === 'emoji' ? 'happy' : 'happy-outline'}
          label="Emoji"
          size={26}
          color={D.primary}
          onPress={() => toggle('emoji')}
          style={styles.tool}
        />
        <GrowingInput
          ref={input}
          placeholder="Type a message"
          value={text}
          selection={selection}
          multiline={!enterIsSend}
          {...(enterIsSend && {
            returnKeyType: 'send',
            submitBehavior: 'submit',
            blurOnSubmit: false,
            onSubmitEditing: send,
          })}
          onChangeText={(next) => {
            change(next);
            chat.typed();
          }}
          onSelectionChange={onSelectionChange}
          onFocus={() => setPanel(undefined)}
          onBlur={chat.markSeen}
          style={[
            styles.input,
            textSize,
            { paddingTop: padding, paddingBottom: padding, maxHeight: Math.min(116, height / 4) },
          ]}
        />
        {text ? (
          <IconButton
            icon="send"
            label="Send message"
            size={20}
            disc={44}
            fill={D.primary}
            color={D.onPrimary}
            disabled={!text.trim()}
            onPress={givesWay(send)}
          />
        ) : (
          <IconButton
            icon="mic"
            label="Record voice message"
            size={26}
            disc={44}
            color={D.primary}
            onPress={takesPlace(() => toggle('recording'))}
          />
        )}
      </View>

      {panel === 'options' ? (
        <OptionsPanel
          actions={{
            Camera: attach.takePhoto,
            Photos: attach.pickMedia,
            Files: attach.pickDocument,
            Location: givesWay(() => setSheet('location')),
            Contact: givesWay(() => setSheet('contact')),
          }}
        />
      ) : null}
      {panel === 'emoji' ? (
        <View style={[styles.emoji, { height: Math.min(300, height * 0.45) }]}>
          <EmojiPicker
            onPick={(emoji) => {
              insert(emoji);
              setPanel(undefined);
              input.current?.focus();
            }}
          />
        </View>
      ) : null}

      {sheet === 'contact' ? (
        <ShareContactModal onSelectContact={attach.sendContact} onClose={() => setSheet(undefined)} />
      ) : null}
      {sheet === 'location' ? (
        <LocationPickerModal onLocationSelected={attach.sendLocation} onClose={() => setSheet(undefined)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the keyboard, and in a low window, the emoji give way.
  whole: {
    flexShrink: 1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
    backgroundColor: D.surface,
  },
  uploading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    paddingHorizontal: D.space.md,
    paddingTop: D.space.sm,
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', padding: 6 },
  tool: { width: 36, height: 44 },
  input: { minHeight: 44, marginHorizontal: 6, borderRadius: 22 },
  emoji: { flexShrink: 1, overflow: 'hidden' },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
