import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { CreatorAnalytics, CreatorTopPost } from '#/dodovu/feed/creatorRecords';
import { lineStart } from '#/i18n/lineStart';
import { UserText } from '#/ui/UserText';
import { Card, Heading, Hint, layout, Stats } from '../kit/Card';
import { dateOf, percent } from '../kit/format';
import { compact } from './compact';

/** "1 view", "1.5K views". */
const counted = (count: number, thing: string) => (count === 1 ? `1 ${thing}` : `${compact(count)} ${thing}s`);

export const Section = ({ children }: PropsWithChildren) => <Heading style={styles.section}>{children}</Heading>;

export function Figures({ windowDays, views, reach, impressions, posts, engagement, lifetime }: CreatorAnalytics) {
  return (
    <>
      <Section>Overview</Section>
      <View style={styles.tiles}>
        <Tile label="Views" {...views} />
        <Tile label="Accounts reached" value={reach.value} />
        <Tile label="Impressions" {...impressions} />
        <Tile label="Posts published" value={posts.published} />
      </View>
      <Hint>{`Compared with the ${windowDays} days before.`}</Hint>
      <Section>Engagement</Section>
      <Card>
        <Stats
          columns={5}
          stats={[
            [compact(engagement.likes), 'Reactions'],
            [compact(engagement.comments), 'Comments'],
            [compact(engagement.shares), 'Shares'],
            [compact(engagement.saves), 'Saves'],
          ]}
        />
        <Hint>{`Engagement rate: ${engagement.ratePercent}% of accounts reached interacted.`}</Hint>
      </Card>
      <Section>All time</Section>
      <Card>
        <Text style={D.font.body}>
          {counted(posts.lifetime, 'post')} · {counted(lifetime.views, 'view')} ·{' '}
          {counted(lifetime.impressions, 'impression')} · {counted(lifetime.likes, 'reaction')}
        </Text>
      </Card>
    </>
  );
}

function Tile({ label, value, changePercent }: { label: string; value: number; changePercent?: number }) {
  return (
    <View style={styles.tile}>
      <UserText style={styles.value}>{compact(value)}</UserText>
      <Hint>{label}</Hint>
      {changePercent === undefined ? null : <Change by={changePercent} />}
    </View>
  );
}

function Change({ by }: { by: number }) {
  if (!by) return <Hint>No change</Hint>;
  const color = by > 0 ? D.online : D.danger;
  return (
    <View style={styles.change}>
      <Ionicons name={by > 0 ? 'arrow-up' : 'arrow-down'} size={14} color={color} />
      <UserText style={[D.font.action, { color }]}>{percent(Math.abs(by))}</UserText>
    </View>
  );
}

export function TopPost({ title, postedAt, views, engagement, onPress }: CreatorTopPost & { onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [layout.beside, styles.post, pressed && { backgroundColor: D.page }]}
    >
      <View style={layout.grow}>
        <Text notranslate={!!title} numberOfLines={1} style={D.font.name}>
          {title || 'Untitled post'}
        </Text>
        <Hint>
          <UserText>{lineStart + dateOf(postedAt)}</UserText> · {counted(views, 'view')} ·{' '}
          {counted(engagement, 'interaction')}
        </Hint>
      </View>
      <Ionicons name="chevron-forward" size={18} color={D.textTertiary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { fontSize: 13, color: D.textSecondary, textTransform: 'uppercase' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: D.space.sm },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    gap: 2,
    padding: D.space.lg,
    borderRadius: D.radius.lg,
    backgroundColor: D.surface,
  },
  value: { fontSize: 24, fontWeight: '800', color: D.text },
  change: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  post: { paddingHorizontal: D.space.lg, paddingVertical: D.space.md },
});
