import { useNavigation } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useRecentSearches } from '#/core/recentSearches';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import { EmptyState } from '#/ui/EmptyState';
import { Loaded } from '#/ui/Loaded';
import { RecentTerms } from '#/ui/RecentTerms';
import { SearchSheet } from '#/ui/SearchSheet';
import { UserText } from '#/ui/UserText';
import { jobsApi } from '../jobsApi';
import { look } from '../look';

export function ModalSearchJob({ onClose }: { onClose: () => void }) {
  const navigation = useNavigation();
  const { recent, add, clear } = useRecentSearches('recentjob');
  const { typed, setTyped, term, submit } = useSearchAsYouType({ shortest: 3, trim: false });
  const found = useServerData({
    name: ['jobSearch', term],
    load: (signal) => jobsApi.search(term, signal),
    enabled: !!term,
  });

  function handleSearch() {
    if (!typed.trim()) return;
    add(typed);
    submit();
  }

  function open(slug: string) {
    onClose();
    navigation.navigate('JobCategoryScreen', { slug });
  }

  return (
    <SearchSheet
      placeholder="What are you looking for?"
      value={typed}
      onChangeText={setTyped}
      onSubmitEditing={handleSearch}
      onClose={onClose}
    >
      {/* Each search starts at the top, above the recent terms: those soon fill a screen. */}
      <ScrollView key={term} keyboardShouldPersistTaps="handled">
        {term ? (
          <Loaded from={found}>
            {(jobs) => (
              <View style={look.list}>
                {jobs.map(({ jobtitle, category }, index) => (
                  <Pressable
                    key={index}
                    accessibilityRole="button"
                    style={({ pressed }) => [look.card, styles.match, pressed && look.pressed]}
                    onPress={() => open(category)}
                  >
                    <UserText style={D.font.name}>{jobtitle}</UserText>
                    {category ? <UserText style={D.font.meta}>{category}</UserText> : null}
                  </Pressable>
                ))}
                {jobs.length ? null : <EmptyState icon="search" title="No results" />}
              </View>
            )}
          </Loaded>
        ) : null}
        <RecentTerms terms={recent} onPick={setTyped} onClear={clear} />
      </ScrollView>
    </SearchSheet>
  );
}

const styles = StyleSheet.create({ match: { gap: 2 } });
