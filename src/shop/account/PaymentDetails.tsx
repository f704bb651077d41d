import { StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Screen } from '#/ui/Screen';

export default function PaymentDetails() {
  return (
    <Screen>
      <Text accessibilityRole="header" style={styles.title}>
        PaymentDetails
      </Text>
    </Screen>
  );
}

const styles = StyleSheet.create({ title: { ...D.font.title, padding: D.space.lg } });
