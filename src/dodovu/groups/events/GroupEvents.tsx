import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useReopened } from '#/core/navigation/useReopened';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { Spinner } from '#/ui/Spinner';
import { Tabs } from '#/ui/Tabs';
import { groupError, isStaff } from '../groups';
import type { EventPeriod } from '../groupsApi';
import type { DodovuGroup } from '../records';
import { EventCard } from './EventCard';
import { EventForm } from './EventForm';
import { emptyForm, type EventDraft, useEvents } from './useEvents';

const periods = [
  { key: 'upcoming', label: 'Upcoming' },
  { key: 'past', label: 'Past' },
] as const;

interface GroupEventsProps {
  group: DodovuGroup;
  /** The parameters with which the group was opened. */
  opened: object;
  /** The event that is being written. */
  draft?: EventDraft;
  onDraft: (draft?: EventDraft) => void;
}

/** A block within the group's list, which is why further pages come by a button. */
export function GroupEvents({ group, opened, draft, onDraft }: GroupEventsProps) {
  const [period, setPeriod] = useState<EventPeriod>('upcoming');
  useReopened(opened, () => setPeriod('upcoming'));
  const { list, busy, answer, save, cancel } = useEvents(group._id, period);
  const closeForm = () => onDraft(undefined);

  const end = () => {
    if (list.error)
      return (
        <View style={styles.failed}>
          <Text style={styles.error}>{groupError(list.error)}</Text>
          <Button compact variant="soft" title="Retry" onPress={list.retry} />
        </View>
      );
    if (list.status === 'loading' || list.loadingMore) return <Spinner style={styles.loading} />;
    if (!list.rows.length)
      return <EmptyState icon="calendar-outline" title="No events" message="Group events will appear here." />;
    return list.ended ? null : <Button variant="grey" title="Load more" onPress={list.more} style={styles.more} />;
  };

  return (
    <>
      <Tabs variant="line" tabs={periods} value={period} onChange={setPeriod} />
      {isStaff(group) ? (
        <Button
          variant="soft"
          title="Create event"
          icon="add"
          onPress={() => onDraft(emptyForm())}
          style={styles.create}
        />
      ) : null}
      {list.rows.map((event) => (
        <EventCard
          key={event._id}
          event={event}
          group={group}
          busy={busy}
          onAnswer={(status) => void answer(event, status)}
          onEdit={() => onDraft(event)}
          onCancel={() => cancel(event)}
        />
      ))}
      {end()}
      {draft ? (
        <EventForm
          event={draft}
          busy={busy}
          onSave={(edits) => void save(draft, edits, closeForm)}
          onClose={closeForm}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  create: { marginHorizontal: D.space.lg, marginTop: D.space.md },
  loading: { padding: 28 },
  failed: { alignItems: 'center', gap: D.space.md, padding: D.space.xxl },
  error: { ...D.font.body, color: D.danger, textAlign: 'center' },
  more: { margin: D.space.lg },
});
