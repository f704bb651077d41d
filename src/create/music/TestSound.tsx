import { StyleSheet, View } from 'react-native';
import { SAMPLE_SOUND_URL } from '#/core/config';
import { DodovuPalette as D } from '#/core/theme/palette';
import { sound } from '#/platform/sound';
import { Button } from '#/ui/form/Button';

const playSoundButton = () => sound.play(SAMPLE_SOUND_URL, { overlaps: true });

/** For trying the sound player on a device. */
export default function TestSound() {
  return (
    <View style={styles.page}>
      <Button title="Play Sound" icon="play" onPress={playSoundButton} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: D.surface },
  button: { paddingHorizontal: D.space.xxl },
});
