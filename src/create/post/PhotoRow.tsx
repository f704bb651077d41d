import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { dropsRow } from '#/ui/doubleTap';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import type { DraftProps } from './draft';

const PLACES = [0, 1, 2, 3];

export function PhotoRow({ draft: { photos }, change }: DraftProps) {
  const beyond = photos.length - PLACES.length;
  return (
    <View style={styles.row}>
      {PLACES.map((place) => (
        <View key={place} style={styles.tile}>
          {photos[place] ? (
            <>
              <Image source={{ uri: photos[place].uri }} contentFit="cover" style={StyleSheet.absoluteFill} />
              {beyond > 0 && place === PLACES.length - 1 ? (
                <View style={styles.cover}>
                  <UserText style={styles.beyond}>{leftToRight(`+${beyond}`)}</UserText>
                </View>
              ) : null}
              <IconButton
                icon="close"
                label="Remove photo"
                size={14}
                disc={22}
                color={V.text}
                fill={V.scrimStrong}
                onPress={dropsRow(() => change({ photos: photos.toSpliced(place, 1) }))}
                style={styles.remove}
              />
            </>
          ) : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 / 3, paddingHorizontal: D.space.lg, paddingTop: D.space.md },
  tile: { flex: 1, aspectRatio: 1, overflow: 'hidden', borderRadius: D.radius.md },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: V.scrimStrong },
  beyond: { fontSize: 22, fontWeight: '700', color: V.text },
  remove: { position: 'absolute', top: 4, end: 4 },
});
