import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { t } from '#/i18n/t';
import { Screen } from '#/ui/Screen';
import { SearchHeader } from '#/ui/SearchHeader';
import { Tabs } from '#/ui/Tabs';
import { tabs } from './hits';
import { Home } from './Home';
import { Results } from './Results';
import { Suggestions } from './Suggestions';
import { useSearch } from './useSearch';

/** Searches people, groups, posts, reels, hashtags and places. */
export default function SearchReels({ route }: ScreenProps<'SearchReels'>) {
  const initialQuery = route.params?.initialQuery;
  const search = useSearch(initialQuery);
  const field = useRef<TextInput>(null);
  const focused = useIsFocused();

  useEffect(() => {
    if (!focused || initialQuery) return;
    // The keyboard waits until the screen has slid in.
    const timer = setTimeout(() => field.current?.focus(), 350);
    return () => clearTimeout(timer);
  }, [focused, initialQuery]);

  const submit = (text: string) => {
    if (!text.trim()) return;
    search.searchFor(text.trim());
    field.current?.blur();
  };
  const clear = () => {
    search.searchFor('');
    field.current?.focus();
  };

  return (
    <Screen
      header={
        <SearchHeader
          ref={field}
          placeholder="Search Plendi"
          accessibilityLabel={t('Search')}
          value={search.typed}
          onChangeText={search.setTyped}
          onSubmitEditing={() => submit(search.typed)}
          clearLabel="Clear search"
          onClear={clear}
        />
      }
    >
      {search.typing ? (
        <Suggestions text={search.typed.trim()} onSearch={submit} />
      ) : search.query ? (
        <>
          <Tabs tabs={tabs} value={search.tab} onChange={search.setTab} />
          <Results search={search} onSearch={submit} />
        </>
      ) : (
        <Home onSearch={submit} />
      )}
    </Screen>
  );
}
