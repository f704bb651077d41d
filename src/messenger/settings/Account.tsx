import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';

export default function Account({ navigation }: ScreenProps<'Account'>) {
  const email = useUser().user?.email;
  return (
    <ScrollScreen>
      <View style={styles.block}>
        <Text style={D.font.meta}>Email address</Text>
        <Text selectable notranslate={!!email} style={styles.email}>
          {email || 'No email address'}
        </Text>
      </View>
      <NavRow
        icon="shield-checkmark-outline"
        title="Two-step verification"
        onPress={() => navigation.navigate('TwoFactor')}
      />
      <NavRow
        icon="trash-outline"
        title="Delete account"
        destructive
        onPress={() => navigation.navigate('DeleteAccount')}
      />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'flex-start',
    gap: D.space.xs,
    margin: D.space.lg,
    marginBottom: D.space.sm,
    padding: D.space.lg,
    borderRadius: D.radius.lg,
    backgroundColor: D.raised,
  },
  email: { ...D.font.name, fontSize: 16, maxWidth: '100%' },
});
