import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import type { PagedListState } from '#/core/usePagedList';
import { PagedList } from '#/ui/PagedList';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { Banner } from './Banner';
import type { ChannelVideo } from './records';

/** The channel's videos in two columns. */
export function SearchVideo({ products, empty }: { products: PagedListState<ChannelVideo>; empty: ReactElement }) {
  const navigation = useNavigation();
  return (
    <PagedList
      list={products}
      numColumns={2}
      keyExtractor={(video) => video._id}
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.grid}
      empty={empty}
      loading={<Spinner size="large" style={styles.loading} />}
      renderItem={({ item: video }) => (
        <Pressable
          accessibilityRole="button"
          onPress={() => navigation.navigate('VideoDetails', { video })}
          style={({ pressed }) => [styles.card, pressed && { opacity: 0.7 }]}
        >
          <Banner path={video.bannerImage} style={styles.banner}>
            <View style={styles.play}>
              <Ionicons name="play" size={18} color={V.text} style={styles.playIcon} />
            </View>
          </Banner>
          <UserText numberOfLines={2} style={styles.title}>
            {video.title}
          </UserText>
          <UserText numberOfLines={1} style={D.font.meta}>
            {video.description}
          </UserText>
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: 10, paddingTop: D.space.md },
  loading: { flexGrow: 1 },
  card: { width: '50%', gap: 2, paddingHorizontal: 6, paddingBottom: D.space.lg },
  banner: { aspectRatio: 4 / 3, marginBottom: 6 },
  play: {
    position: 'absolute',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.scrimStrong,
  },
  playIcon: { transform: [{ translateX: 1 }] },
  title: { ...D.font.name, fontSize: 14, lineHeight: 19 },
});
