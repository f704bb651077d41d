import { useRef, useState } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import type { GroupRule } from '../records';
import { Form, Section } from './parts';
import type { Saves } from './useSaves';

const blank: GroupRule = { _id: '', title: '', description: '' };
const tool = { size: 18, disc: 36, color: D.textSecondary };

/** The group's rules, and the fields in which one is written or changed. */
export function Rules({ rules, saves }: { rules: GroupRule[]; saves: Saves }) {
  const [draft, setDraft] = useState(blank);
  const field = useRef<TextInput>(null);
  const busy = saves.busy('rule');

  const edit = (rule: GroupRule) => {
    setDraft(rule);
    // Under many rules the fields are out of sight.
    field.current?.focus();
  };
  const endEditOf = ({ _id }: GroupRule) => setDraft((now) => (now._id === _id ? blank : now));
  // What is typed on while it is being saved stays.
  const clearSaved = () => setDraft((now) => (now === draft ? blank : now));

  return (
    <Section title="Group rules">
      {rules.map((rule, index) => (
        <View key={rule._id} style={[styles.rule, rule._id === draft._id && { backgroundColor: D.primarySoft }]}>
          <Text style={styles.number}>{index + 1}</Text>
          <View style={styles.texts}>
            <UserText style={D.font.name}>{rule.title}</UserText>
            {rule.description ? <UserText style={D.font.meta}>{rule.description}</UserText> : null}
            <View style={styles.tools}>
              <IconButton
                {...tool}
                icon="trash-outline"
                label="Delete rule"
                onPress={() => saves.removeRule(rule, () => endEditOf(rule))}
              />
              <IconButton {...tool} icon="pencil" label="Edit rule" disabled={busy} onPress={() => edit(rule)} />
              {index > 0 ? (
                <IconButton
                  {...tool}
                  icon="arrow-up"
                  label="Move rule up"
                  disabled={busy}
                  onPress={() => saves.moveRule(rules, index, -1)}
                />
              ) : null}
              {index < rules.length - 1 ? (
                <IconButton
                  {...tool}
                  icon="arrow-down"
                  label="Move rule down"
                  disabled={busy}
                  onPress={() => saves.moveRule(rules, index, 1)}
                />
              ) : null}
            </View>
          </View>
        </View>
      ))}
      <Form
        buttons={
          <>
            <Button
              compact
              variant="soft"
              icon="add"
              title={draft._id ? 'Save rule' : 'Add rule'}
              disabled={!draft.title.trim() || busy}
              onPress={() => saves.saveRule(draft, clearSaved)}
            />
            {draft._id ? <Button compact variant="grey" title="Cancel edit" onPress={() => setDraft(blank)} /> : null}
          </>
        }
      >
        <Field
          ref={field}
          label="Rule, e.g. Be kind and courteous"
          maxLength={120}
          value={draft.title}
          onChangeText={(title) => setDraft({ ...draft, title })}
        />
        <Field
          multiline
          label="Details (optional)"
          maxLength={1000}
          value={draft.description}
          onChangeText={(description) => setDraft({ ...draft, description })}
          style={styles.details}
        />
      </Form>
    </Section>
  );
}

const styles = StyleSheet.create({
  rule: {
    flexDirection: 'row',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingTop: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  number: { ...D.font.name, minWidth: 18, textAlign: 'center', color: D.primary },
  texts: { flex: 1, gap: 2 },
  tools: { flexDirection: 'row', gap: D.space.sm, marginStart: -9 },
  details: { minHeight: 88, textAlignVertical: 'top' },
});
