import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import type { DodovuGroup } from '../records';
import { RuleList } from './RuleList';

interface GroupSheetProps {
  group: DodovuGroup;
  busy: boolean;
  onClose: () => void;
}

/** The group's question and its rules, before joining or asking to. */
export function JoinSheet({
  group,
  busy,
  onClose,
  onSubmit,
}: GroupSheetProps & { onSubmit: (note: string, agreed: boolean) => void }) {
  const [answer, setAnswer] = useState('');
  const [agreed, setAgreed] = useState(false);
  const hasRules = group.rules.length > 0;
  // Who was invited is let in at once.
  const reviewed = group.visibility !== 'public' && group.myStatus !== 'invited';
  return (
    <Sheet
      visible
      title="Join group"
      closeOnBackdrop={!answer}
      onClose={onClose}
      footer={
        <Button
          title={reviewed ? 'Send request' : 'Join group'}
          disabled={hasRules && !agreed}
          loading={busy}
          onPress={() => onSubmit(answer.trim(), agreed)}
          style={styles.button}
        />
      }
    >
      <View style={styles.content}>
        <UserText style={styles.name}>{group.name}</UserText>
        {reviewed ? <Text style={styles.hint}>{"Your request will be reviewed by the group's admins."}</Text> : null}
        {group.joinQuestion ? (
          <>
            <Text style={styles.heading}>{"Answer the admins' question"}</Text>
            <UserText style={D.font.body}>{group.joinQuestion}</UserText>
            <Field
              label="Write an answer..."
              multiline
              maxLength={500}
              value={answer}
              onChangeText={setAnswer}
              style={styles.answer}
            />
          </>
        ) : null}
        {hasRules ? (
          <>
            <Text style={styles.heading}>Group rules</Text>
            <RuleList rules={group.rules} />
            <Pressable role="checkbox" aria-checked={agreed} onPress={() => setAgreed(!agreed)} style={styles.agree}>
              <Ionicons
                name={agreed ? 'checkbox' : 'square-outline'}
                size={24}
                color={agreed ? D.primary : D.textSecondary}
              />
              <Text style={styles.agreeText}>I agree to the group rules</Text>
            </Pressable>
          </>
        ) : null}
      </View>
    </Sheet>
  );
}

/** The rules: to read, or to agree to after they have changed. */
export function RulesSheet({ group, busy, onClose, onAgree }: GroupSheetProps & { onAgree: () => void }) {
  return (
    <Sheet
      visible
      title="Group rules from the admins"
      scrolls={false}
      onClose={onClose}
      footer={
        group.mustAcceptRules ? (
          <Button title="I agree" loading={busy} onPress={onAgree} style={styles.button} />
        ) : (
          <Button title="Close" variant="grey" onPress={onClose} style={styles.button} />
        )
      }
    >
      <ScrollView style={styles.rules} contentContainerStyle={styles.content}>
        <RuleList rules={group.rules} />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: D.space.md, paddingHorizontal: D.space.lg, paddingVertical: D.space.xs },
  name: { ...D.font.title, fontSize: 20 },
  hint: { ...D.font.body, color: D.textSecondary },
  heading: { ...D.font.title, fontSize: 16, marginTop: D.space.sm },
  answer: { minHeight: 96, textAlignVertical: 'top' },
  agree: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, minHeight: 44 },
  agreeText: { ...D.font.name, flex: 1 },
  rules: { maxHeight: 360, flexGrow: 0 },
  button: { marginHorizontal: D.space.lg, marginTop: D.space.md },
});
