import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Video } from '#/platform/Video';
import { ClipCount } from './ClipCount';
import { templates } from './templates';

export default function ListTemplate({ navigation }: ScreenProps<'ListTemplate'>) {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.column}>
      <Text accessibilityRole="header" style={styles.title}>
        Easily Create with Templates
      </Text>
      <Text style={styles.hint}>Replace clips in these reels with your photos and videos</Text>
      <View style={styles.grid}>
        {templates.map(({ url, ...template }) => (
          <Pressable
            key={template.id}
            accessibilityRole="button"
            onPress={() => navigation.navigate('CreateTemplate', { ...template, videoUrl: url })}
            style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
          >
            {/* Shows through the video until its first frame is there. */}
            <Ionicons name="film-outline" size={40} color={D.textTertiary} />
            <Video source={{ uri: url }} resizeMode="cover" paused muted style={StyleSheet.absoluteFill} />
            <ClipCount clip={template.clip} />
          </Pressable>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: D.surface },
  column: { width: '100%', maxWidth: D.column.wide, alignSelf: 'center', padding: D.space.lg, paddingBottom: 48 },
  title: { ...D.font.title, fontSize: 20 },
  hint: { ...D.font.body, marginTop: D.space.xs, marginBottom: D.space.lg, color: D.textSecondary },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 14 },
  tile: {
    width: '48%',
    aspectRatio: 9 / 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: D.radius.lg,
    overflow: 'hidden',
    backgroundColor: D.fill,
  },
  pressed: { opacity: 0.8 },
});
