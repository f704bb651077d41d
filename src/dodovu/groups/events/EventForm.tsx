import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useEdits } from '#/core/useEdits';
import { DatePicker } from '#/ui/DatePicker';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import { dateAndTime } from '../when';
import type { EventDraft } from './useEvents';

interface EventFormProps {
  event: EventDraft;
  busy: boolean;
  /** Gets what was changed. */
  onSave: (edits: Partial<EventDraft>) => void;
  onClose: () => void;
}

export function EventForm({ event, busy, onSave, onClose }: EventFormProps) {
  const { values: draft, edits, edit: set } = useEdits(event);
  const [picking, setPicking] = useState<'startsAt' | 'endsAt'>();
  const bound = (field: 'title' | 'description' | 'location' | 'link') => ({
    value: draft[field],
    onChangeText: (text: string) => set({ [field]: text }),
  });
  return (
    <Sheet
      visible
      title={draft._id ? 'Edit event' : 'Create event'}
      closeOnBackdrop={false}
      onClose={() => !busy && onClose()}
      footer={
        <Button
          title={busy ? 'Saving…' : 'Save event'}
          disabled={busy || !draft.title.trim()}
          onPress={() => onSave(edits)}
          style={styles.save}
        />
      }
    >
      <View style={styles.fields}>
        <Field label="Title" maxLength={120} {...bound('title')} />
        <Field label="Description" multiline maxLength={2000} style={styles.description} {...bound('description')} />
        <Field label="Location" maxLength={300} {...bound('location')} />
        <Field
          label="Online link"
          maxLength={500}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          {...bound('link')}
        />
      </View>
      <SwitchRow title="Online event" value={draft.isOnline} onChange={(isOnline) => set({ isOnline })} />
      <Moment label="Starts" time={draft.startsAt}>
        <Button compact variant="grey" title="Choose start" onPress={() => setPicking('startsAt')} />
      </Moment>
      <Moment label="Ends (optional)" time={draft.endsAt}>
        <Button compact variant="grey" title="Choose end" onPress={() => setPicking('endsAt')} />
        {draft.endsAt ? (
          <Button compact variant="grey" title="Clear end" onPress={() => set({ endsAt: null })} />
        ) : null}
      </Moment>
      {picking ? (
        <DatePicker
          visible
          time
          title={picking === 'startsAt' ? 'Choose start' : 'Choose end'}
          value={new Date(draft[picking] ?? draft.startsAt)}
          onPick={(date) => set({ [picking]: date.toISOString() })}
          onClose={() => setPicking(undefined)}
        />
      ) : null}
    </Sheet>
  );
}

const Moment = ({ label, time, children }: PropsWithChildren<{ label: string; time: string | null }>) => (
  <View style={styles.moment}>
    <View style={styles.texts}>
      <Text style={time ? D.font.meta : D.font.body}>{label}</Text>
      {time ? <UserText style={D.font.name}>{dateAndTime(time)}</UserText> : null}
    </View>
    <View style={styles.buttons}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  fields: { gap: D.space.md, paddingHorizontal: D.space.lg, paddingVertical: D.space.xs },
  description: { minHeight: 96, textAlignVertical: 'top' },
  moment: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  texts: { flex: 1, gap: 2 },
  buttons: { gap: D.space.sm },
  save: { marginHorizontal: D.space.lg, marginTop: D.space.md },
});
