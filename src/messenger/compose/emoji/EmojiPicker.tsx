import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { SearchField } from '#/ui/form/SearchField';
import { IconButton, type IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { type EmojiCategory, emojiOf, searchEmoji } from './emoji';

const categories: [EmojiCategory, string, IconName][] = [
  ['smileys', 'Smileys', 'happy-outline'],
  ['people', 'People', 'hand-left-outline'],
  ['nature', 'Animals and nature', 'paw-outline'],
  ['food', 'Food and drink', 'pizza-outline'],
  ['travel', 'Travel and places', 'car-outline'],
  ['activities', 'Activities', 'football-outline'],
  ['objects', 'Objects', 'bulb-outline'],
  ['symbols', 'Symbols', 'shapes-outline'],
  ['flags', 'Flags', 'flag-outline'],
];

const CELL = 44;

export default function EmojiPicker({ onPick }: { onPick: (emoji: string) => void }) {
  const [category, setCategory] = useState<EmojiCategory>('smileys');
  // Missing while the categories show.
  const [query, setQuery] = useState<string>();
  const columns = Math.floor(Math.min(useWindowDimensions().width, D.column.wide) / CELL);
  const typed = query?.trim();

  return (
    <>
      {query === undefined ? (
        <View style={styles.bar}>
          <IconButton
            icon="search"
            label="Search emoji"
            size={20}
            color={D.textSecondary}
            onPress={() => setQuery('')}
            style={styles.tab}
          />
          {categories.map(([one, label, icon]) => (
            <IconButton
              key={one}
              icon={icon}
              label={label}
              size={20}
              color={one === category ? D.primary : D.textSecondary}
              onPress={() => setCategory(one)}
              style={[styles.tab, one === category && styles.chosen]}
            />
          ))}
        </View>
      ) : (
        <View style={[styles.bar, styles.searching]}>
          <IconButton
            icon="arrow-back"
            label="Back"
            size={22}
            color={D.textSecondary}
            onPress={() => setQuery(undefined)}
          />
          <SearchField
            autoFocus
            placeholder="Search emoji"
            value={query}
            onChangeText={setQuery}
            style={styles.field}
          />
        </View>
      )}
      <FlatList
        // Another category or search begins at its top; a list can't change its number of columns.
        key={`${category} ${columns} ${typed}`}
        data={typed ? searchEmoji(typed) : emojiOf(category)}
        numColumns={columns}
        keyExtractor={(emoji) => emoji}
        getItemLayout={(_, index) => ({ index, length: CELL, offset: index * CELL })}
        initialNumToRender={7}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<Text style={styles.nothing}>No results</Text>}
        renderItem={({ item }) => (
          <Pressable
            role="button"
            onPress={() => onPick(item)}
            style={({ pressed }) => [styles.cell, { width: `${100 / columns}%` }, pressed && styles.pressed]}
          >
            <UserText allowFontScaling={false} style={styles.emoji}>
              {item}
            </UserText>
          </Pressable>
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 44, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: D.divider },
  searching: { alignItems: 'center', gap: D.space.md, paddingHorizontal: D.space.md },
  field: { flex: 1, minHeight: 36, backgroundColor: D.raised },
  tab: { flex: 1, borderBottomWidth: 2, borderColor: 'transparent' },
  chosen: { borderColor: D.primary },
  cell: { height: CELL, alignItems: 'center', justifyContent: 'center', borderRadius: D.radius.lg },
  pressed: { backgroundColor: D.fill },
  emoji: { fontSize: 26, color: D.text },
  nothing: { ...D.font.meta, textAlign: 'center', padding: D.space.xxl },
});
