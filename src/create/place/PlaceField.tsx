import Ionicons from '@expo/vector-icons/Ionicons';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import { lineStart } from '#/i18n/lineStart';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import { useLastLoaded } from '../useLastLoaded';
import { fetchPlaceSuggestions, type PlaceSuggestion } from './placeApi';

const LONGEST = 120;
const SHORTEST = 2;

const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();

interface PlaceFieldProps {
  /** With an empty text when nothing was chosen. */
  onDone: (place: string) => void;
  style: StyleProp<ViewStyle>;
}

export function PlaceField({ onDone, style }: PlaceFieldProps) {
  const { typed, setTyped, term, submit } = useSearchAsYouType({ delay: 280, shortest: SHORTEST });
  const place = tidy(typed);
  return (
    <View>
      <View style={style}>
        <Ionicons name="location-outline" size={20} color={D.textSecondary} />
        <TextInput
          autoFocus
          accessibilityLabel={t('Place name')}
          placeholder="Where are you?"
          placeholderTextColor={D.textTertiary}
          maxLength={LONGEST}
          returnKeyType="done"
          value={typed}
          // A text that has become too short ends the former search at once.
          onChangeText={(text) => (tidy(text).length < SHORTEST ? submit(text) : setTyped(text))}
          onSubmitEditing={() => onDone(place)}
          style={styles.input}
        />
        <Pressable accessibilityRole="button" hitSlop={12} onPress={() => onDone(place)}>
          <Text style={styles.link}>{place ? 'Add' : 'Cancel'}</Text>
        </Pressable>
      </View>
      {place.length < SHORTEST ? null : (
        <Suggestions query={tidy(term)} onPick={({ label, name }) => onDone((label || name).slice(0, LONGEST))} />
      )}
    </View>
  );
}

function Suggestions({ query, onPick }: { query: string; onPick: (place: PlaceSuggestion) => void }) {
  const { data, status } = useServerData({
    name: ['place suggestions', query],
    load: (signal) => fetchPlaceSuggestions(query, signal),
    enabled: query.length >= SHORTEST,
  });
  const places = useLastLoaded(data);
  if (status === 'failed') return null;
  if (status === 'loading' && !places.length) return <ActivityIndicator color={D.primary} style={styles.busy} />;
  return places.map((place, index) => (
    <Pressable
      key={place.placeId || index}
      accessibilityRole="button"
      accessibilityLabel={`${t('Use')} ${place.label}`}
      onPress={() => onPick(place)}
      style={({ pressed }) => [styles.row, pressed && { opacity: 0.6 }]}
    >
      <View style={styles.disc}>
        <Ionicons name={place.source === 'plendi' ? 'people' : 'location'} size={17} color={D.textSecondary} />
      </View>
      <View style={styles.texts}>
        <UserText numberOfLines={1} style={[D.font.name, styles.line]}>
          {place.name}
        </UserText>
        <UserText numberOfLines={1} style={[D.font.meta, styles.line]}>
          {lineStart}
          {place.label}
          {lineStart}
          {place.posts ? ` · ${place.posts === 1 ? t('1 post') : t('{{n}} posts', { n: place.posts })}` : ''}
        </UserText>
      </View>
    </Pressable>
  ));
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    height: 46,
    padding: 0,
    fontSize: 15,
    color: D.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  link: { ...D.font.action, color: D.primary },
  busy: { padding: D.space.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, minHeight: 52 },
  disc: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.fill,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
  line: { maxWidth: '100%' },
});
