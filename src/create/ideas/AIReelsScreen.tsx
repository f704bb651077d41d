import { Pressable, StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';

const cards = [
  ['🎬', 'Generate Reel Idea', 'Get viral reel ideas with scenes & captions'],
  ['📝', 'Write Caption', 'Generate engaging captions instantly'],
  ['📖', 'Story Creator', 'Create story slides with text & polls'],
  ['#️⃣', 'Generate Hashtags', 'Boost reach with trending hashtags'],
  ['🎵', 'Create Your Own Song with AI', 'Generate lyrics, melody ideas, and vibe for your reel music'],
];

export default function AIReelsScreen() {
  return (
    <ScrollScreen title="AI Creator" titleStyle={styles.title} background={D.page} contentStyle={styles.content}>
      <Text style={styles.lead}>Create reels, captions & stories using AI</Text>
      {cards.map(([emoji, title, description]) => (
        <Pressable key={title} style={({ pressed }) => [styles.card, pressed && { opacity: 0.7 }]}>
          <UserText style={D.font.title}>{`${emoji} ${t(title)}`}</UserText>
          <Text style={D.font.meta}>{description}</Text>
        </Pressable>
      ))}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  // As far from the end as the arrow keeps it from the start.
  title: { textAlign: 'center', marginEnd: 24 + D.space.lg },
  content: { gap: D.space.md, padding: D.space.lg },
  lead: { ...D.font.body, color: D.textSecondary },
  card: {
    gap: 6,
    padding: D.space.lg,
    borderRadius: D.radius.lg,
    backgroundColor: D.surface,
    boxShadow: '0 1px 4px rgba(0,0,0,0.1)',
  },
});
