import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from './form/Button';
import { Screen } from './Screen';

/** Stands where a screen isn't built yet: its name, and a way back. */
export default function Placeholder() {
  const navigation = useNavigation();
  const { name } = useRoute();
  return (
    <Screen>
      <View style={styles.content}>
        <Text notranslate style={styles.name}>
          {name}
        </Text>
        <Button title="Go back" variant="outline" onPress={() => navigation.goBack()} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, gap: D.space.xl, alignItems: 'center', justifyContent: 'center' },
  name: { ...D.font.title },
});
