import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { BASE_URL } from '#/core/config';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { IconButton } from '#/ui/IconButton';
import { ScrollScreen } from '#/ui/Screen';
import { UserText as Text } from '#/ui/UserText';
import { getCurrentUserId } from '../dodovuApi';
import { checks, moveToDraft, type Result, runAll } from './checks';

const colors = {
  page: '#0f1218',
  card: '#181d26',
  line: '#262d3a',
  text: '#e8ecf3',
  dim: '#8b94a6',
  accent: '#6f74e8',
};
const statusColors = { pass: '#39c07f', fail: '#f0616d', running: '#5b8cf0', idle: '#8b94a6' };

const groups = [...new Set(checks.map(({ group }) => group))];

/** For developers: runs the app's own calls against the server that it is set to. */
export default function DodovuLab({ navigation }: ScreenProps<'DodovuLab'>) {
  const [userId, setUserId] = useState('');
  const [results, setResults] = useState<Record<string, Result | undefined>>({});
  const [leftOver, setLeftOver] = useState<string[]>([]);
  const [note, setNote] = useState('');
  useEffect(() => void getCurrentUserId().then((id) => setUserId(id ?? '')), []);

  const { run, busy } = useAction(async (what: 'check' | 'clean') => {
    if (what === 'check') {
      setResults({});
      setLeftOver(await runAll(userId, (key, result) => setResults((known) => ({ ...known, [key]: result }))));
    } else {
      const moved = await moveToDraft(leftOver);
      setLeftOver([]);
      setNote(`${moved} test post(s) moved to Draft`);
    }
  });

  const count = (status: Result['status']) => checks.filter(({ key }) => results[key]?.status === status).length;
  const failed = count('fail');
  const header = (
    <View style={styles.header}>
      <IconButton icon="chevron-back" label="Back" size={26} color={colors.text} onPress={navigation.goBack} />
      <View style={styles.wide}>
        <Text accessibilityRole="header" style={styles.title}>
          Dodovu Lab
        </Text>
        <Text numberOfLines={1} style={styles.dim}>
          {BASE_URL}
        </Text>
      </View>
      <View>
        <Text
          style={[styles.title, { color: failed ? statusColors.fail : statusColors.pass }]}
        >{`${count('pass')}/${checks.length}`}</Text>
        {failed ? <Text style={[styles.dim, { color: statusColors.fail }]}>{`${failed} failed`}</Text> : null}
      </View>
    </View>
  );
  return (
    <ScrollScreen background={colors.page} header={header} contentStyle={styles.content}>
      <View style={styles.card}>
        <Text style={styles.group}>Acting user id</Text>
        <TextInput
          accessibilityLabel="Acting user id"
          autoCapitalize="none"
          autoCorrect={false}
          placeholder="User id"
          placeholderTextColor={colors.dim}
          value={userId}
          onChangeText={setUserId}
          style={styles.field}
        />
        <Text style={styles.dim}>
          Yours, from the signed-in account. The checks that look a user up take any other as well.
        </Text>
      </View>
      <View style={styles.buttons}>
        <Pressable
          accessibilityRole="button"
          disabled={busy}
          onPress={() => void run('check')}
          style={[styles.button, styles.wide, { backgroundColor: colors.accent }]}
        >
          {busy ? (
            <ActivityIndicator color="#ffffff" />
          ) : (
            <Text style={styles.buttonText}>{`Run all ${checks.length} checks`}</Text>
          )}
        </Pressable>
        {leftOver.length ? (
          <Pressable
            accessibilityRole="button"
            disabled={busy}
            onPress={() => void run('clean')}
            style={[styles.button, { backgroundColor: colors.line }]}
          >
            <Text style={styles.buttonText}>{`Clean up (${leftOver.length})`}</Text>
          </Pressable>
        ) : null}
      </View>
      {groups.map((group) => (
        <View key={group} style={styles.card}>
          <Text style={styles.group}>{group}</Text>
          {checks
            .filter((check) => check.group === group)
            .map(({ key, label }) => (
              <Row key={key} label={label} {...results[key]} />
            ))}
        </View>
      ))}
      {note ? <Text style={[styles.dim, { color: statusColors.pass }]}>{note}</Text> : null}
      <Text style={styles.dim}>
        Checks run against the live server through the same API client the app screens use. Content created by the
        &quot;Create&quot; group stays visible in the admin panel until you press Clean up.
      </Text>
    </ScrollScreen>
  );
}

const Row = ({ label, status, detail }: { label: string } & Partial<Result>) => (
  <View style={styles.row}>
    <View
      accessibilityLabel={status ?? 'idle'}
      style={[styles.dot, { backgroundColor: statusColors[status ?? 'idle'] }]}
    />
    <View style={styles.wide}>
      <Text style={styles.label}>{label}</Text>
      {detail ? <Text style={[styles.dim, status === 'fail' && { color: statusColors.fail }]}>{detail}</Text> : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    padding: D.space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  wide: { flex: 1 },
  title: { fontSize: 18, fontWeight: '700', color: colors.text },
  content: { gap: D.space.md, padding: D.space.md, paddingBottom: 32 },
  card: {
    gap: 10,
    padding: 14,
    borderRadius: D.radius.lg,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.card,
  },
  group: { fontSize: 12, fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase', color: colors.dim },
  field: {
    height: 44,
    paddingHorizontal: D.space.md,
    borderRadius: D.radius.md,
    borderWidth: 1,
    borderColor: colors.line,
    fontSize: 14,
    color: colors.text,
  },
  buttons: { flexDirection: 'row', gap: 10 },
  button: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: D.space.lg,
    borderRadius: 10,
  },
  buttonText: { fontSize: 15, fontWeight: '600', color: '#ffffff' },
  row: { flexDirection: 'row', gap: 10 },
  dot: { width: 10, height: 10, marginTop: 5, borderRadius: 5 },
  label: { fontSize: 14, lineHeight: 20, color: colors.text },
  dim: { fontSize: 12, lineHeight: 17, color: colors.dim },
});
