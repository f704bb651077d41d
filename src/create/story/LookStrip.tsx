import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Defs, Image, LinearGradient, Rect, Stop } from 'react-native-svg';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { STORY_FILTERS } from '#/dodovu/reels/storyLooks';
import { asNoun, t } from '#/i18n/t';
import { Filtered } from './Filtered';

interface LookStripProps {
  /** A video has a gradient in its place. */
  photo?: string;
  selected: string;
  disabled: boolean;
  onSelect: (look: string) => void;
}

export const LookStrip = ({ photo, selected, disabled, onSelect }: LookStripProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.chips}
  >
    {STORY_FILTERS.map(({ id, name, filter }) => (
      <Pressable
        key={id}
        accessibilityRole="button"
        accessibilityLabel={`${t(name)} ${asNoun('Filter').toLowerCase()}`}
        aria-selected={id === selected}
        disabled={disabled}
        onPress={() => onSelect(id)}
        style={styles.chip}
      >
        <View style={[styles.frame, id === selected && { borderColor: fixedColor('#FFFFFF') }]}>
          <View style={styles.thumbnail}>
            <Filtered steps={filter}>
              {photo ? (
                <Image href={{ uri: photo }} width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
              ) : (
                <Sample id={`sample-${id}`} />
              )}
            </Filtered>
          </View>
        </View>
        <Text style={[styles.name, id === selected && styles.chosen]}>{name}</Text>
      </Pressable>
    ))}
  </ScrollView>
);

const Sample = ({ id }: { id: string }) => (
  <>
    <Defs>
      <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
        {['#f9ce34', '#ee2a7b', '#6228d7'].map((color, index) => (
          <Stop key={color} offset={index / 2} stopColor={color} />
        ))}
      </LinearGradient>
    </Defs>
    <Rect width="100%" height="100%" fill={`url(#${id})`} />
  </>
);

const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: 0, width: '100%', backgroundColor: V.scrimStrong },
  chips: { gap: 6, padding: 10 },
  chip: { alignItems: 'center', gap: 3 },
  frame: { borderWidth: 2, borderColor: 'transparent', borderRadius: 10 },
  thumbnail: { width: 56, height: 72, overflow: 'hidden', borderRadius: 8 },
  name: { fontSize: 11, color: V.textSecondary },
  chosen: { fontWeight: '700', color: V.text },
});
