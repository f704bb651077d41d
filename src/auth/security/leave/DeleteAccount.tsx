import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { logOut } from '#/core/session/logOut';
import type { SessionUser } from '#/core/session/storedUser';
import { useUser } from '#/core/session/UserProvider';
import { shorten } from '#/core/shorten';
import { alert, confirm, toast, toastFailure } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import { formColors } from '#/ui/form/colors';
import type { IconName } from '#/ui/IconButton';
import { ScrollScreen } from '#/ui/Screen';
import { leaveAccount } from './leaveApi';

const ways = {
  deactivate: {
    happens: [
      'You are signed out on every device straight away.',
      'Your profile, posts, reels, stories and comments are hidden from everyone until you come back.',
      'Nothing is deleted.',
      'To come back, just sign in again. Everything will be exactly as you left it.',
    ],
    action: 'Deactivate my account',
    color: D.text,
    question: 'Deactivate your account?',
    explanation: 'It will be hidden until you sign in again.',
    yes: 'Deactivate',
    done: 'Your account is deactivated',
  },
  delete: {
    happens: [
      'You are signed out on every device straight away.',
      'Your profile, posts, reels, stories and comments are hidden from everyone at once.',
      'After 30 days they are permanently deleted, along with your likes, follows, group memberships and login history. This cannot be undone.',
      'Changed your mind? Sign in within 30 days and the deletion is cancelled.',
      'Messages you sent stay in the other person\'s chat, shown from "Deleted user". Payment records are kept as the law requires.',
    ],
    action: 'Delete my account',
    color: D.danger,
    question: 'Delete your account?',
    explanation: 'It will be hidden now and permanently deleted after 30 days. Sign in before then to cancel.',
    yes: 'Delete account',
    done: 'Your account will be deleted',
  },
};

/** Accounts made with Google or a mobile number may have no password: they confirm with their address or number. */
function confirmation(user: SessionUser | undefined) {
  const byMobile = user?.regtype?.toLowerCase() === 'mobile';
  if (!byMobile && !user?.googleId && user?.regby?.toLowerCase() !== 'google')
    return { field: 'password', label: 'Enter your password' };
  return { field: 'confirm', label: `Type your ${byMobile ? 'mobile number' : 'email address'} to confirm` };
}

/** The way out: for a while, or for good. */
export default function DeleteAccount({ navigation }: ScreenProps<'DeleteAccount'>) {
  const { user } = useUser();
  const [choice, setChoice] = useState<keyof typeof ways>('deactivate');
  const [proof, setProof] = useState('');
  const [reason, setReason] = useState('');
  const way = ways[choice];
  const { field, label } = confirmation(user);

  // The question is part of it: a second one, after a double tap, would offer to keep an account that is gone.
  const leaving = useAction(
    async () => {
      if (!(await confirm(way.question, way.explanation, way.yes, 'Keep my account'))) return;
      if (!proof.trim()) return toast({ type: 'error', title: label, position: 'bottom' });
      const note = await leaveAccount(choice, { [field]: proof, reason: reason.trim() || undefined });
      // A full phone keeps its session and this screen, and says so; the account has been left all the same.
      await logOut();
      alert(way.done, note || (navigation.isFocused() ? undefined : 'You have been signed out.'));
    },
    (error) => toastFailure(error, 'Something went wrong. Please try again.', { position: 'bottom' }),
  );

  return (
    <ScrollScreen title="Deactivate or delete" contentStyle={styles.content}>
      <Text notranslate accessibilityRole="header" style={styles.title}>
        {user?.name
          ? t('{{name}}, what would you like to do?', { name: shorten(user.name) })
          : t('What would you like to do?')}
      </Text>
      <Text style={styles.text}>You can take a break, or leave for good.</Text>
      <View accessibilityRole="radiogroup" style={styles.choices}>
        <Choice
          icon="pause-circle-outline"
          title="Deactivate account"
          subtitle="Temporary. Come back any time by signing in."
          selected={choice === 'deactivate'}
          onPress={() => setChoice('deactivate')}
        />
        <Choice
          icon="trash-outline"
          iconColor={D.danger}
          title="Delete account"
          subtitle="Permanent after 30 days."
          selected={choice === 'delete'}
          onPress={() => setChoice('delete')}
        />
      </View>
      <Text accessibilityRole="header" style={styles.heading}>
        Here is exactly what happens.
      </Text>
      {way.happens.map((line) => (
        <Bullet key={line}>{line}</Bullet>
      ))}
      <Text style={styles.heading}>{label}</Text>
      <TextInput
        accessibilityLabel={t(label)}
        placeholder={field === 'password' ? 'Your password' : 'Email or mobile number'}
        placeholderTextColor={D.textTertiary}
        secureTextEntry={field === 'password'}
        autoComplete={field === 'password' ? 'current-password' : 'off'}
        autoCapitalize="none"
        autoCorrect={false}
        value={proof}
        onChangeText={setProof}
        style={styles.input}
      />
      <Text style={styles.heading}>Anything you want to tell us? (optional)</Text>
      <TextInput
        accessibilityLabel={t('Anything you want to tell us? (optional)')}
        placeholder="Why are you leaving?"
        placeholderTextColor={D.textTertiary}
        multiline
        scrollEnabled={false}
        maxLength={200}
        value={reason}
        onChangeText={setReason}
        style={[styles.input, styles.reason]}
      />
      <Button
        title={way.action}
        colors={{ ...formColors, accent: way.color, accentPressed: way.color }}
        loading={leaving.busy}
        disabled={!user?._id}
        onPress={() => void leaving.run()}
        style={[styles.action, choice === 'deactivate' && styles.black]}
      />
      <Button
        title="Keep my account"
        variant="plain"
        disabled={leaving.busy}
        onPress={navigation.goBack}
        style={styles.keep}
      />
    </ScrollScreen>
  );
}

interface ChoiceProps {
  icon: IconName;
  iconColor?: string;
  title: string;
  subtitle: string;
  selected: boolean;
  onPress: () => void;
}

function Choice({ icon, iconColor = D.text, title, subtitle, selected, onPress }: ChoiceProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-label={`${t(title)}. ${t(subtitle)}`}
      onPress={onPress}
      style={[styles.choice, selected && styles.chosen]}
    >
      <Ionicons name={icon} size={26} color={iconColor} />
      <View style={styles.texts}>
        <Text style={D.font.name}>{title}</Text>
        <Text style={D.font.meta}>{subtitle}</Text>
      </View>
      <Ionicons
        name={selected ? 'radio-button-on' : 'radio-button-off'}
        size={22}
        color={selected ? D.primary : D.textTertiary}
      />
    </Pressable>
  );
}

function Bullet({ children }: { children: string }) {
  return (
    <View style={styles.bullet}>
      <View style={styles.dot} />
      <Text style={styles.bulletText}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: D.space.lg, paddingBottom: 32 },
  title: { ...D.font.title, fontSize: 22, lineHeight: 28 },
  text: { ...D.font.body, color: D.textSecondary, marginTop: D.space.xs },
  choices: { gap: 10, marginTop: D.space.lg },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    padding: 14,
    borderWidth: 1.5,
    borderColor: D.divider,
    borderRadius: D.radius.lg,
  },
  chosen: { borderColor: D.primary, backgroundColor: D.primarySoft },
  texts: { flex: 1, gap: 2 },
  heading: { ...D.font.name, marginTop: D.space.xxl, marginBottom: D.space.sm },
  bullet: { flexDirection: 'row', gap: 10, marginBottom: D.space.sm },
  dot: { width: 5, height: 5, borderRadius: 3, marginTop: D.space.sm, backgroundColor: D.textSecondary },
  bulletText: { ...D.font.body, flex: 1 },
  input: {
    ...D.font.body,
    minHeight: 48,
    borderWidth: 1,
    borderColor: D.divider,
    borderRadius: D.radius.lg,
    paddingHorizontal: 14,
    paddingVertical: D.space.md,
  },
  reason: { minHeight: 88, textAlignVertical: 'top' },
  action: { marginTop: D.space.xxl },
  // By night the page is as dark.
  black: { borderWidth: 1, borderColor: '#747775' },
  keep: { marginTop: D.space.sm, borderWidth: 0 },
});
