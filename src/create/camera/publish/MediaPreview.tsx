import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Video } from '#/platform/Video';
import { PictureViewer } from '#/ui/PictureViewer';

/** What is about to be published, beside its caption. */
export function MediaPreview({ uri, picture }: { uri: string; picture: boolean }) {
  const [viewing, setViewing] = useState(false);
  if (!picture) return <Video source={{ uri }} resizeMode="cover" paused controls style={styles.clip} />;
  return (
    <>
      <Pressable accessibilityRole="button" accessibilityLabel={t('Preview')} onPress={() => setViewing(true)}>
        <Image source={{ uri }} contentFit="cover" style={styles.picture} />
      </Pressable>
      {viewing ? <PictureViewer pictures={[uri]} onClose={() => setViewing(false)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: 50, height: 50, borderRadius: 25, backgroundColor: D.fill },
  clip: { width: 64, height: 64, borderRadius: D.radius.md, overflow: 'hidden', backgroundColor: D.fill },
});
