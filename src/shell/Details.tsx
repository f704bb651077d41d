import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';

export default function DetailsScreen({ route }: ScreenProps<'Details'>) {
  return (
    <View style={styles.page}>
      <Text style={D.font.title}>Details Screen</Text>
      <Text style={D.font.body}>{`Item ID: ${route.params?.itemId ?? ''}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, backgroundColor: D.surface },
});
