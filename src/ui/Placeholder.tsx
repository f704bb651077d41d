import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from './form/Button';

/** Stands where a screen isn't built yet: its name, and a way back. */
export default function Placeholder() {
  const navigation = useNavigation();
  const { name } = useRoute();
  return (
    <View style={styles.page}>
      <Text notranslate style={styles.name}>
        {name}
      </Text>
      <Button title="Go back" variant="outline" onPress={() => navigation.goBack()} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 20, alignItems: 'center', justifyContent: 'center', backgroundColor: D.surface },
  name: { ...D.font.title },
});
