import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { useAppVisible } from '#/core/inFront';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { Pulse } from '#/ui/Pulse';
import { fetchStoryRings } from './homeApi';

const NEW = ['#FEDA75', '#FA7E1E', '#D62976', '#962FBF', '#4F5BD5'] as const;

interface StorySectionProps {
  navigation: Pick<ScreenProps<'HomeDodovu'>['navigation'], 'navigate'>;
  /** The viewer's own picture. */
  image?: string | null;
}

/** The viewer's own story, then those of others. What was seen meanwhile shows whenever the screen comes back. */
export function StorySection({ navigation, image }: StorySectionProps) {
  const userId = useUser().user?._id;
  const focused = useIsFocused();
  const inFront = useAppVisible() && focused;
  const { data = [], status } = useServerData({
    name: ['stories'],
    load: () => fetchStoryRings(userId),
    enabled: inFront && !!userId,
  });

  const own = data.find((ring) => ring.isMine);
  const others = data.filter((ring) => !ring.isMine);
  const rings = own ? [own, ...others] : others;
  const play = (initialAuthorId: string) => navigation.navigate('StoryViewer', { rings, initialAuthorId });
  const create = () => navigation.navigate('CreateStory', { itemdata: [] });

  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={others}
      keyExtractor={({ user }) => user._id}
      initialNumToRender={4}
      windowSize={3}
      style={styles.rail}
      contentContainerStyle={styles.rings}
      ListHeaderComponent={
        <View>
          <Ring
            name="Your story"
            label={t(own ? 'View your story' : 'Add your story')}
            image={image || own?.user.image}
            kind={own ? 'new' : 'none'}
            onPress={() => (own ? play(own.user._id) : create())}
          />
          <IconButton
            icon="add"
            label="Add to your story"
            size={18}
            color={D.onPrimary}
            disc={26}
            fill={D.primary}
            onPress={create}
            style={styles.add}
          />
        </View>
      }
      ListEmptyComponent={
        userId && status === 'loading' ? (
          <Pulse>
            <View style={styles.waiting}>
              {[1, 2, 3].map((key) => (
                <View key={key} style={[styles.ring, { backgroundColor: D.fill }]} />
              ))}
            </View>
          </Pulse>
        ) : null
      }
      renderItem={({ item: { user, unseen } }) => (
        <Ring
          personal={!!user.name}
          name={user.name || 'Story'}
          label={`${user.name || t('Story')}, ${t(unseen ? 'new story' : 'viewed story')}`}
          image={user.image}
          kind={unseen ? 'new' : 'seen'}
          onPress={() => play(user._id)}
        />
      )}
    />
  );
}

interface RingProps {
  name: string;
  /** The name is somebody's. */
  personal?: boolean;
  /** For screen readers. */
  label: string;
  image?: string | null;
  kind: 'new' | 'seen' | 'none';
  onPress: () => void;
}

function Ring({ name, personal, label, image, kind, onPress }: RingProps) {
  const Name = personal ? UserText : Text;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.entry, pressed && { opacity: 0.7 }]}
    >
      <View style={[styles.ring, kind === 'seen' && { backgroundColor: '#D8D8D8' }]}>
        {kind === 'new' ? (
          <LinearGradient colors={NEW} start={{ x: 0, y: 1 }} end={{ x: 1, y: 0 }} style={StyleSheet.absoluteFill} />
        ) : null}
        <View style={styles.gap}>
          <Avatar image={image} size={66} />
        </View>
      </View>
      <Name numberOfLines={1} style={[styles.name, !personal && { color: D.textSecondary }]}>
        {name}
      </Name>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rail: { backgroundColor: D.surface, marginTop: D.card.gap },
  rings: { gap: D.space.sm, paddingHorizontal: D.card.padding, paddingVertical: D.space.md },
  waiting: { flexDirection: 'row', gap: D.space.sm },
  entry: { width: 78, alignItems: 'center', gap: 6 },
  ring: { width: 78, height: 78, borderRadius: 39, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  gap: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.surface,
  },
  name: { width: 78, fontSize: 12, lineHeight: 16, textAlign: 'center', color: D.text },
  add: { position: 'absolute', top: 54, end: 0, borderWidth: 2, borderColor: D.surface },
});
