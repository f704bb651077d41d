import Ionicons from '@expo/vector-icons/Ionicons';
import * as Clipboard from 'expo-clipboard';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { t } from '#/i18n/t';
import { givesWay, takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { GrowingInput } from '#/ui/form/GrowingInput';
import type { IconName } from '#/ui/IconButton';
import { Overlay } from '#/ui/Overlay';
import { UserText } from '#/ui/UserText';
import { previewOf } from '../bubble/content';
import type { ChatMessage } from '../store/message';
import { offersFor } from './offers';
import { useMessageMenu } from './useMessageMenu';

interface MessagePopProps {
  message: ChatMessage;
  me: string;
  onClose: () => void;
  /** Missing where nobody would get the reply. */
  onReply?: () => void;
  onForward: () => void;
  onRemove: () => void;
}

const quickReactions = ['❤️', '😆', '😮', '😢', '😡', '👍'];

/** Sent as they stand here, in whatever language they are shown. */
const reasons = [
  'Harassment or bullying',
  'Threats or violence',
  'Hate speech',
  'Spam or scam',
  'Sexual content',
  'Something else',
];

/** The menu of a message that was pressed long. Draw it only while it is open. */
export const MessagePop = (props: MessagePopProps) => (
  <Overlay onBack={props.onClose} onBackdrop={props.onClose} style={styles.layer}>
    <Content {...props} />
  </Overlay>
);

function Content({ message, me, onClose, onReply, onForward, onRemove }: MessagePopProps) {
  const menu = useMessageMenu(message, onClose);
  const offers = offersFor(message, me, useNow(1000));
  const [editing, setEditing] = useState(false);
  const [reporting, setReporting] = useState(false);
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardOcclusion();
  const { translation, busy } = menu;

  const closingAfter = (action: () => unknown) => () => {
    onClose();
    action();
  };
  const copy = () => Clipboard.setStringAsync(message.text).catch(() => undefined);

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={[styles.column, { marginTop: insets.top, marginBottom: insets.bottom + keyboard }]}
      contentContainerStyle={styles.content}
    >
      <View style={styles.reactions}>
        {quickReactions.map((emoji) => (
          <Pressable
            key={emoji}
            role="button"
            disabled={busy || !offers.react}
            onPress={() => void menu.react(emoji)}
            style={({ pressed }) => [styles.reaction, pressed && styles.raised, (busy || !offers.react) && styles.off]}
          >
            <UserText style={styles.emoji}>{emoji}</UserText>
          </Pressable>
        ))}
      </View>

      <View style={styles.preview}>
        <UserText numberOfLines={editing ? 2 : 8} style={D.font.body}>
          {previewOf(message, 'Media Message')}
        </UserText>
        {translation ? (
          <View style={styles.translation}>
            <UserText style={D.font.body}>{translation.text}</UserText>
            <Text style={D.font.tiny}>{translation.from ? `Translated from ${translation.from}` : 'Translated'}</Text>
          </View>
        ) : null}
      </View>

      <View role="menu" style={[styles.card, message.msgByUserId === me && styles.ownCard]}>
        {reporting ? (
          <>
            <Text style={styles.question}>Why are you reporting this message?</Text>
            {reasons.map((reason) => (
              <MenuOption
                key={reason}
                label={reason}
                icon="flag-outline"
                last={reason === reasons.at(-1)}
                onPress={takesPlace(() => menu.report(reason))}
              />
            ))}
          </>
        ) : (
          <>
            {editing ? (
              <EditPanel text={message.text} busy={busy} onSave={menu.edit} />
            ) : offers.edit ? (
              <MenuOption label="Edit" icon="pencil-outline" onPress={() => setEditing(true)} />
            ) : null}
            {onReply ? <MenuOption label="Reply" icon="arrow-undo-outline" onPress={closingAfter(onReply)} /> : null}
            {offers.translate && !translation ? (
              <MenuOption label="Translate" icon="language-outline" onPress={menu.translate} />
            ) : null}
            <MenuOption label="Copy" icon="copy-outline" onPress={closingAfter(copy)} />
            <MenuOption label="Forward" icon="arrow-redo-outline" onPress={closingAfter(onForward)} />
            {offers.report ? (
              <MenuOption label="Report" icon="flag-outline" onPress={givesWay(() => setReporting(true))} />
            ) : null}
            <MenuOption label="Delete" icon="trash-outline" color={D.danger} last onPress={closingAfter(onRemove)} />
          </>
        )}
      </View>
    </ScrollView>
  );
}

interface MenuOptionProps {
  label: string;
  icon: IconName;
  color?: string;
  last?: boolean;
  onPress: () => unknown;
}

const MenuOption = ({ label, icon, color = D.text, last, onPress }: MenuOptionProps) => (
  <Pressable
    role="menuitem"
    accessibilityLabel={t(label)}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.option, !last && styles.separated, pressed && styles.pressed]}
  >
    <Text style={[styles.label, { color }]}>{label}</Text>
    <Ionicons name={icon} size={22} color={color} />
  </Pressable>
);

function EditPanel({ text, busy, onSave }: { text: string; busy: boolean; onSave: (text: string) => unknown }) {
  const [draft, setDraft] = useState(text);
  return (
    <View style={[styles.edit, styles.separated]}>
      <View style={styles.editRow}>
        <GrowingInput autoFocus placeholder="Edit message" value={draft} onChangeText={setDraft} style={styles.draft} />
      </View>
      <Button title="Save changes" disabled={!draft.trim()} loading={busy} onPress={() => onSave(draft.trim())} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.8)' },
  column: { flexGrow: 0, width: '85%', maxWidth: 400 },
  content: { gap: 10, paddingVertical: D.space.md },
  reactions: {
    flexDirection: 'row',
    paddingHorizontal: D.space.sm,
    paddingVertical: D.space.xs,
    borderRadius: D.radius.pill,
    backgroundColor: D.surface,
  },
  reaction: { flex: 1, height: 46, alignItems: 'center', justifyContent: 'center' },
  raised: { transform: [{ scale: 1.3 }] },
  off: { opacity: 0.4 },
  emoji: { fontSize: 26, color: D.text },
  preview: { padding: 14, borderRadius: D.radius.xl, backgroundColor: D.surface },
  translation: {
    gap: D.space.xs,
    marginTop: 10,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: D.divider,
  },
  card: { width: 250, maxWidth: '100%', borderRadius: D.radius.xl, overflow: 'hidden', backgroundColor: D.surface },
  ownCard: { alignSelf: 'flex-end' },
  question: { ...D.font.name, paddingHorizontal: D.space.lg, paddingTop: 14, paddingBottom: 6 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: D.space.md,
    minHeight: 48,
    paddingHorizontal: D.space.lg,
  },
  separated: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: D.hairline },
  pressed: { backgroundColor: D.raised },
  label: { flexShrink: 1, fontSize: 16 },
  edit: { gap: 10, padding: D.space.md },
  editRow: { flexDirection: 'row' },
  draft: {
    minHeight: 60,
    maxHeight: 120,
    paddingTop: 10,
    paddingBottom: 10,
    borderRadius: D.radius.lg,
    textAlignVertical: 'top',
  },
});
