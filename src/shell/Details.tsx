import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Screen } from '#/ui/Screen';

export default function DetailsScreen({ route }: ScreenProps<'Details'>) {
  return (
    <Screen>
      <View style={styles.content}>
        <Text style={D.font.title}>Details Screen</Text>
        <Text style={D.font.body}>{`Item ID: ${route.params?.itemId ?? ''}`}</Text>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: D.space.sm },
});
