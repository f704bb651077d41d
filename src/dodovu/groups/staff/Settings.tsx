import { ScrollView, StyleSheet, Text } from 'react-native';
import { confirmThen } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useEdits } from '#/core/useEdits';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { isAdmin } from '../groups';
import type { DodovuGroup } from '../records';
import { Form, Section } from './parts';
import { Rules } from './Rules';
import type { Saves } from './useSaves';

interface SettingsProps {
  group: DodovuGroup;
  saves: Saves;
}

const Posting = ({ group: { settings }, saves: { save, busy } }: SettingsProps) => (
  <Section title="Posting">
    <SwitchRow
      title="Approve member posts"
      subtitle="Admins and moderators review each post before it appears."
      value={settings.postPolicy === 'approval'}
      disabled={settings.postPolicy === 'admins' || busy('policy')}
      onChange={(on) => save('policy', { postPolicy: on ? 'approval' : 'anyone' })}
    />
    <SwitchRow
      title="Only admins can post"
      subtitle="Members can react and comment, but not post."
      value={settings.postPolicy === 'admins'}
      disabled={busy('policy')}
      onChange={(on) => save('policy', { postPolicy: on ? 'admins' : 'anyone' })}
    />
  </Section>
);

function Membership({ group: { settings, visibility }, saves: { save, busy } }: SettingsProps) {
  const { values, edit, reset } = useEdits({ joinQuestion: settings.joinQuestion });
  const joinQuestion = values.joinQuestion.trim();
  const isPublic = visibility === 'public';
  return (
    <Section title="Membership">
      <SwitchRow
        title="Approve new members"
        subtitle={
          isPublic ? 'People ask to join and an admin approves them.' : 'A private group always approves new members.'
        }
        value={!isPublic || settings.approveMembers}
        disabled={!isPublic || busy('approve')}
        onChange={(approveMembers) => save('approve', { approveMembers })}
      />
      <SwitchRow
        title="Members can invite"
        subtitle="Let members invite the people they follow."
        value={settings.membersCanInvite}
        disabled={busy('invite')}
        onChange={(membersCanInvite) => save('invite', { membersCanInvite })}
      />
      <SwitchRow
        title="Members must agree to the rules"
        subtitle="New members agree to the rules before they can post."
        value={settings.requireRulesAccept}
        disabled={busy('rulesAccept')}
        onChange={(requireRulesAccept) => save('rulesAccept', { requireRulesAccept })}
      />
      <Form
        buttons={
          <Button
            compact
            variant="soft"
            title="Save question"
            disabled={busy('question') || joinQuestion === settings.joinQuestion}
            onPress={() => save('question', { joinQuestion }, reset)}
          />
        }
      >
        <Field
          label="Question for people who want to join"
          placeholder="e.g. Why do you want to join?"
          maxLength={300}
          value={values.joinQuestion}
          onChangeText={(text) => edit({ joinQuestion: text })}
        />
      </Form>
    </Section>
  );
}

function Info({ group, saves: { saveInfo, busy } }: SettingsProps) {
  const { name, description } = group;
  const { values, edits, edit, reset } = useEdits({ name, description });
  const unchanged = values.name.trim() === name.trim() && values.description.trim() === description.trim();
  // Another admin may have changed the other field meanwhile.
  const save = () => saveInfo('info', { name: edits.name?.trim(), description: edits.description?.trim() }, reset);
  return (
    <Section title="Name and description">
      <Form
        buttons={
          <Button
            compact
            variant="soft"
            title="Save"
            disabled={!values.name.trim() || unchanged || busy('info')}
            onPress={save}
          />
        }
      >
        <Field label="Name" maxLength={100} value={values.name} onChangeText={(text) => edit({ name: text })} />
        <Field
          multiline
          label="What is this group about?"
          maxLength={1000}
          value={values.description}
          onChangeText={(text) => edit({ description: text })}
          style={styles.description}
        />
      </Form>
    </Section>
  );
}

const privacyLines = {
  public: 'Public — anyone can see who is in the group and what they post.',
  private: 'Private — only members see who is in the group and what they post.',
  secret: 'Private and hidden — only members can find it.',
};

function Privacy({ group: { visibility }, saves: { saveInfo, busy } }: SettingsProps) {
  const makePrivate = () =>
    confirmThen(
      'Make this group private?',
      "Only members will see who's in the group and what they post. New members will need approval. You can't make it public again.",
      'Make private',
      () => saveInfo('privacy', { visibility: 'private' }),
    );
  return (
    <Section title="Privacy">
      <Text style={styles.privacy}>{privacyLines[visibility]}</Text>
      {visibility === 'public' ? (
        <Form
          buttons={
            <Button
              compact
              variant="grey"
              icon="lock-closed"
              title="Make private"
              disabled={busy('privacy')}
              onPress={makePrivate}
            />
          }
        />
      ) : (
        <SwitchRow
          title="Hide group"
          subtitle="Only members can find this group."
          value={visibility === 'secret'}
          disabled={busy('privacy')}
          onChange={(on) => saveInfo('privacy', { visibility: on ? 'secret' : 'private' })}
        />
      )}
    </Section>
  );
}

export function Settings(props: SettingsProps) {
  const { group, saves } = props;
  if (!isAdmin(group)) {
    return (
      <EmptyState
        icon="lock-closed-outline"
        title="Only admins can change settings"
        message="Moderators review requests and posts."
      />
    );
  }
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Posting {...props} />
      <Membership {...props} />
      <Rules rules={group.rules} saves={saves} />
      <Info {...props} />
      <Privacy {...props} />
      {group.myRole === 'owner' ? (
        <Section title="Delete group">
          <Button
            variant="danger"
            icon="trash-outline"
            title="Delete group"
            loading={saves.busy('delete')}
            onPress={saves.removeGroup}
            style={styles.remove}
          />
        </Section>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: D.space.xl },
  description: { minHeight: 110, textAlignVertical: 'top' },
  privacy: { ...D.font.body, color: D.textSecondary, paddingHorizontal: D.space.lg },
  remove: { marginHorizontal: D.space.lg, marginVertical: D.space.sm },
});
