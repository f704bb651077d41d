import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { ScrollScreen } from '#/ui/Screen';

export default function EditorUnavailable({ navigation }: ScreenProps<'VideoEditorImgly' | 'CameraEditorImgly'>) {
  return (
    <ScrollScreen width={D.column.form} contentStyle={styles.page}>
      <View style={styles.badge}>
        <Ionicons name="cut-outline" size={40} color={D.primary} />
      </View>
      <Text role="heading" style={styles.title}>
        The video editor is coming soon
      </Text>
      <Text style={styles.text}>
        Trimming, text and effects are still being built. You can record and post reels and stories now, and the editor
        will open here when it is ready.
      </Text>
      <Button title="Go back" style={styles.button} onPress={() => navigation.canGoBack() && navigation.goBack()} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', padding: 32 },
  badge: {
    width: 88,
    height: 88,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  title: { ...D.font.title, fontSize: 20, textAlign: 'center', marginTop: D.space.xl },
  text: { ...D.font.body, lineHeight: 22, color: D.textSecondary, textAlign: 'center', marginTop: D.space.sm },
  button: { minWidth: 160, marginTop: D.space.xxl },
});
