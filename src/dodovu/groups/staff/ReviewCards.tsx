import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { t } from '#/i18n/t';
import { dropsRow } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { UserText } from '#/ui/UserText';
import type { GroupJoinRequest, GroupPost } from '../records';
import { ago } from '../when';
import { PersonLine } from './parts';

interface Reviewed {
  onReview: (approve: boolean) => void;
}

const Card = ({ onReview, children }: PropsWithChildren<Reviewed>) => (
  <View style={styles.card}>
    {children}
    <View style={[styles.inset, styles.buttons]}>
      <Button title="Approve" onPress={dropsRow(() => onReview(true))} style={styles.button} />
      <Button title="Decline" variant="grey" onPress={dropsRow(() => onReview(false))} style={styles.button} />
    </View>
  </View>
);

export function RequestCard({
  request,
  question,
  onReview,
}: Reviewed & { request: GroupJoinRequest; question?: string }) {
  const when = ago(request.requestedAt, useNow());
  return (
    <Card onReview={onReview}>
      <PersonLine user={request.user} size={48} line={when && t('Requested {{when}}', { when })} />
      {request.note ? (
        <View style={[styles.inset, styles.answer]}>
          {question ? <UserText style={D.font.meta}>{question}</UserText> : null}
          <UserText style={D.font.body}>{request.note}</UserText>
        </View>
      ) : null}
    </Card>
  );
}

export function PendingPostCard({ post, onReview }: Reviewed & { post: GroupPost }) {
  const when = ago(post.xtime, useNow());
  const media = post.media ?? [];
  const photos = media.filter(({ type }) => (type ?? 'image') === 'image');
  return (
    <Card onReview={onReview}>
      <PersonLine user={post.userInfo} size={40} line={when} />
      {post.caption ? <UserText style={[styles.inset, D.font.body]}>{post.caption}</UserText> : null}
      {media.some(({ type }) => type === 'video') ? (
        <View style={[styles.inset, styles.video]}>
          <Ionicons name="play-circle" size={32} color={V.text} />
          <Text style={V.font.name}>Video</Text>
        </View>
      ) : null}
      {photos.length ? (
        <Image source={{ uri: mediaUrl(photos[0].url) }} contentFit="cover" style={[styles.inset, styles.photo]} />
      ) : null}
      {photos.length > 1 ? (
        <UserText style={[styles.inset, D.font.meta]}>{t('{{n}} photos', { n: photos.length })}</UserText>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: D.card.gap, paddingVertical: 6, backgroundColor: D.surface },
  inset: { marginHorizontal: D.space.lg, marginBottom: 10 },
  buttons: { flexDirection: 'row', gap: D.space.sm, marginTop: 2 },
  button: { flex: 1, height: 40 },
  answer: { gap: D.space.xs, padding: D.space.md, borderRadius: D.radius.lg, backgroundColor: D.raised },
  video: {
    height: 88,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: D.space.sm,
    borderRadius: D.radius.lg,
    backgroundColor: V.surface,
  },
  photo: { height: 200, borderRadius: D.radius.lg, backgroundColor: D.fill },
});
