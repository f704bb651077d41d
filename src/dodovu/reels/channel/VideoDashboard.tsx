import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { EmptyState } from '#/ui/EmptyState';
import { Screen } from '#/ui/Screen';
import { SearchHeader } from '#/ui/SearchHeader';
import { Tabs } from '#/ui/Tabs';
import { SearchVideo } from './SearchVideo';
import { useChannel } from './useChannel';

const genres = [
  'All',
  'Song',
  'Video',
  'Educational',
  'Vlogs',
  'Entertainment',
  'Gaming',
  'Music',
  'Product Reviews',
  'Fitness & Health',
  'News & Commentary',
].map((label) => ({ key: label, label }));

/** The catalogue of long videos. */
export default function VideoDashboard() {
  const { typed, setTyped, term } = useSearchAsYouType({ delay: 500, shortest: 3, keepWhenShort: true });
  // The server knows no genres: choosing one changes nothing but the chip.
  const [genre, setGenre] = useState('');
  const videos = useChannel(term);
  return (
    <Screen
      background={D.page}
      header={<SearchHeader placeholder="Search by title" value={typed} onChangeText={setTyped} />}
    >
      <Tabs tabs={genres} value={genre} onChange={setGenre} strong style={styles.genres} />
      <SearchVideo
        // Another search begins at its top.
        key={term}
        products={videos}
        empty={
          <EmptyState
            icon="videocam-outline"
            title={typed ? 'No videos match that search' : 'No videos yet'}
            message={
              typed ? 'Try a different title, or clear the search.' : 'Videos posted to this channel will show up here.'
            }
          />
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ genres: { backgroundColor: D.surface } });
