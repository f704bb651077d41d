import Ionicons from '@expo/vector-icons/Ionicons';
import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import type { IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { isStaff } from '../groups';
import type { DodovuGroup, GroupEvent, RsvpStatus } from '../records';
import { dateAndTime } from '../when';

const answers = [
  ['going', 'Going'],
  ['interested', 'Interested'],
  ['not_going', 'Not going'],
] as const;

interface EventCardProps {
  event: GroupEvent;
  group: DodovuGroup;
  busy: boolean;
  onAnswer: (status: RsvpStatus) => void;
  onEdit: () => void;
  onCancel: () => void;
}

export function EventCard({ event, group, busy, onAnswer, onEdit, onCancel }: EventCardProps) {
  const now = useNow();
  const start = dayjs(event.startsAt);
  const cancelled = event.status === 'cancelled';
  const button = { compact: true, disabled: busy, style: styles.button };
  const counts = { going: event.goingCount, interested: event.interestedCount };
  return (
    <View role="group" accessibilityLabel={event.title} style={styles.card}>
      <View style={styles.top}>
        <View aria-hidden style={[styles.tile, cancelled && { backgroundColor: D.fill }]}>
          <UserText numberOfLines={1} style={[styles.month, cancelled && { color: D.textSecondary }]}>
            {start.format('MMM')}
          </UserText>
          <UserText style={styles.day}>{start.format('D')}</UserText>
        </View>
        <View style={styles.texts}>
          <UserText style={[styles.title, cancelled && styles.struck]}>{event.title}</UserText>
          <Detail icon="time-outline" text={dateAndTime(event.startsAt)} />
          <Detail icon="flag-outline" text={event.endsAt && dateAndTime(event.endsAt)} />
          <Detail icon="location-outline" text={event.location} />
          <Detail icon="link-outline" text={event.link} selectable />
          <Detail icon="people-outline" text={t('Going: {{going}} · Interested: {{interested}}', counts)} />
          {cancelled ? <Text style={styles.cancelled}>Cancelled</Text> : null}
        </View>
      </View>
      {event.description ? <UserText style={D.font.body}>{event.description}</UserText> : null}
      {!cancelled && group.isMember && start.isAfter(now) ? (
        <View style={styles.buttons}>
          {answers.map(([status, title]) => (
            <Button
              key={status}
              {...button}
              title={title}
              variant={status === event.myRsvp ? 'primary' : 'grey'}
              onPress={() => onAnswer(status)}
            />
          ))}
        </View>
      ) : null}
      {!cancelled && isStaff(group) ? (
        <View style={styles.buttons}>
          <Button {...button} variant="grey" title="Edit" icon="create-outline" onPress={onEdit} />
          <Button {...button} variant="grey" title="Cancel event" icon="close-circle-outline" onPress={onCancel} />
        </View>
      ) : null}
    </View>
  );
}

const Detail = ({ icon, text, selectable }: { icon: IconName; text: string | null; selectable?: boolean }) =>
  text ? (
    <View style={styles.detail}>
      <Ionicons name={icon} size={15} color={D.textSecondary} style={styles.icon} />
      <UserText selectable={selectable} style={styles.detailText}>
        {text}
      </UserText>
    </View>
  ) : null;

const styles = StyleSheet.create({
  card: {
    gap: D.space.sm,
    padding: D.space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  top: { flexDirection: 'row', gap: D.space.md, marginBottom: D.space.xs },
  tile: {
    width: 54,
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: D.radius.lg,
    backgroundColor: D.primarySoft,
  },
  month: { fontSize: 12, fontWeight: '700', textTransform: 'uppercase', color: D.primary },
  day: { fontSize: 22, fontWeight: '800', color: D.text },
  texts: { flex: 1, gap: 3 },
  title: { ...D.font.title, fontSize: 16 },
  struck: { color: D.textSecondary, textDecorationLine: 'line-through' },
  detail: { flexDirection: 'row', gap: 6 },
  icon: { marginTop: 2 },
  detailText: { ...D.font.meta, flexShrink: 1, minWidth: 0, lineHeight: 19 },
  cancelled: { ...D.font.action, color: D.danger },
  buttons: { flexDirection: 'row', gap: D.space.sm },
  button: { flexGrow: 1, flexShrink: 1, paddingHorizontal: D.space.sm },
});
