import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { logFailure } from '#/core/net/errors';
import { type PickedPlace, type PlaceMatch, pointOfPlace, searchPlaces } from '#/core/places';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import type { Point } from '#/platform/MapView';
import { Button } from './form/Button';
import type { FormColors } from './form/colors';
import { SearchField } from './form/SearchField';
import { IconButton } from './IconButton';
import { Loaded } from './Loaded';
import { PinMap } from './PinMap';
import { Screen } from './Screen';
import { usePinnedPlace } from './usePinnedPlace';
import { UserText } from './UserText';

interface PlacePickerProps {
  start: PickedPlace;
  span: number;
  /** Until a place is searched for, the address is that of the pin. Otherwise moving the map by hand doesn't change it. */
  followsPin?: boolean;
  /** Keeps the search to one country: "ae". */
  country?: string;
  pinTitle?: string;
  colors?: FormColors;
  onBack: () => void;
  onConfirm: (place: PickedPlace) => void;
}

/** A whole screen on which a place is searched for, or moved under the pin. */
export function PlacePicker({
  start,
  span,
  followsPin = false,
  country,
  pinTitle,
  colors,
  onBack,
  onConfirm,
}: PlacePickerProps) {
  const { address, put, settled } = usePinnedPlace(start, followsPin);
  const [searched, setSearched] = useState(false);
  const [glideTo, setGlideTo] = useState<Point>();
  const taken = useRef<PlaceMatch>(undefined);
  const { typed, setTyped, term, submit } = useSearchAsYouType({ shortest: 2 });
  const matches = useServerData({
    name: ['places', country, term],
    load: (signal) => searchPlaces(term, country, signal),
    enabled: !!term,
  });

  function take(match: PlaceMatch) {
    taken.current = match;
    Keyboard.dismiss();
    pointOfPlace(match).then(
      (point) => {
        if (taken.current !== match) return;
        setTyped('');
        setSearched(true);
        put({ ...point, address: match.description });
        setGlideTo(point);
      },
      (error) => logFailure('Place details', error),
    );
  }

  const confirm = useAction(async () => {
    const place = await settled();
    if (place) onConfirm(place);
  });

  const header = (
    <View style={styles.row}>
      <IconButton icon="arrow-back" label="Back" onPress={onBack} />
      <SearchField
        placeholder="Search location..."
        maxLength={200}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={() => submit()}
        style={styles.grow}
      />
    </View>
  );
  const footer = (
    <View style={styles.footer}>
      {address || followsPin ? (
        <View style={styles.address}>
          <Ionicons name="location-outline" size={20} color={D.textSecondary} />
          <Text notranslate={!!address} numberOfLines={2} style={styles.text}>
            {address || 'Fetching address...'}
          </Text>
        </View>
      ) : null}
      <Button title="Confirm Location" colors={colors} loading={confirm.busy} onPress={() => void confirm.run()} />
    </View>
  );

  return (
    <Screen width="100%" header={header} footer={term ? null : footer}>
      <View style={styles.grow}>
        <PinMap
          center={start}
          span={span}
          title={pinTitle}
          glideTo={glideTo}
          onSettle={(point) => put({ ...point, address: followsPin && !searched ? '' : address })}
        />
        {term ? (
          <ScrollView style={styles.matches} keyboardShouldPersistTaps="handled">
            <Loaded from={matches}>
              {(rows) =>
                rows.length ? (
                  rows.map((match) => (
                    <Pressable key={match.place_id} role="button" style={styles.match} onPress={() => take(match)}>
                      <Ionicons name="location-outline" size={20} color={D.textSecondary} />
                      <UserText numberOfLines={2} style={styles.text}>
                        {match.description}
                      </UserText>
                    </Pressable>
                  ))
                ) : (
                  <Text style={styles.none}>No results</Text>
                )
              }
            </Loaded>
          </ScrollView>
        ) : null}
      </View>
    </Screen>
  );
}

const line = { flexDirection: 'row', alignItems: 'center', gap: D.space.md } as const;

const styles = StyleSheet.create({
  grow: { flex: 1 },
  row: { ...line, paddingHorizontal: D.space.lg, paddingVertical: D.space.sm },
  matches: { ...StyleSheet.absoluteFill, backgroundColor: D.surface },
  match: { ...line, padding: D.space.lg, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: D.hairline },
  none: { ...D.font.meta, padding: D.space.xxl, textAlign: 'center' },
  footer: { gap: D.space.md, padding: D.space.lg },
  // Always two lines high: the map must not change its size under the finger.
  address: { ...line, minHeight: 42 },
  text: { ...D.font.body, flex: 1 },
});
