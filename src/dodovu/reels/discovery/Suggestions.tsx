import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import type { SearchSuggestion } from './records';
import { Disc, Row } from './Row';
import { useOpen } from './useOpen';
import { useSuggestions } from './useSearch';

function Lead({ type, image }: SearchSuggestion) {
  if (type === 'user') return <Avatar image={image} size={40} />;
  return <Disc size={40} icon={type === 'hashtag' ? undefined : type === 'place' ? 'location' : 'search'} />;
}

/** What the text that is being typed may mean. */
export function Suggestions({ text, onSearch }: { text: string; onSearch: (text: string) => void }) {
  const open = useOpen();
  const suggestions = useSuggestions(text);
  const openSuggestion = ({ type, id, label, image }: SearchSuggestion) => {
    if (type === 'user') open.person({ _id: id, name: label, image });
    else if (type === 'hashtag') open.tag(id || label);
    else onSearch(label);
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      <Row
        lead={<Disc icon="search" size={40} color={D.primary} />}
        title={t('Search for "{{q}}"', { q: text })}
        color={D.primary}
        onPress={() => onSearch(text)}
      />
      {suggestions.map((suggestion, index) => (
        <Row
          key={index}
          lead={<Lead {...suggestion} />}
          title={suggestion.label}
          second={suggestion.sub}
          end={<Ionicons name="arrow-forward" size={16} color={D.textTertiary} />}
          onPress={() => openSuggestion(suggestion)}
        />
      ))}
    </ScrollView>
  );
}
