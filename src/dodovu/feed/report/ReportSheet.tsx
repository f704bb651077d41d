import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { serverMessage } from '#/core/net/errors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { AlertText } from '#/ui/AlertText';
import { Button } from '#/ui/form/Button';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { Sheet } from '#/ui/Sheet';
import { reportReasons, sendReport } from './reportApi';

interface ReportSheetProps {
  visible: boolean;
  onClose: () => void;
  /** "user" offers to block the account too. */
  targetType: string;
  targetId: string;
  targetName?: string;
}

/** Tells the moderators about a post or an account. Every opening begins with the form. */
export const ReportSheet = ({ visible, ...sheet }: ReportSheetProps) => (visible ? <Report {...sheet} /> : null);

function Report({ onClose, targetType, targetId, targetName }: Omit<ReportSheetProps, 'visible'>) {
  const { data: reasons } = useServerData({ name: ['reportReasons'], load: reportReasons });
  const [reason, setReason] = useState<string>();
  const [block, setBlock] = useState(false);
  const [error, setError] = useState<string>();
  const [done, setDone] = useState(false);
  const account = targetType === 'user';

  const { run, busy } = useAction(
    async (chosen: string) => {
      setError(undefined);
      await sendReport({ targetType, targetId, reason: chosen, block });
      setDone(true);
    },
    (failure) => setError(serverMessage(failure, 'Could not send that report. Try again.')),
  );
  const submit = () => reason && run(reason);

  if (done) {
    return (
      <Sheet
        visible
        onClose={onClose}
        label="Report"
        footer={<Button title="Done" onPress={onClose} style={styles.button} />}
      >
        <View style={styles.thanks}>
          <Ionicons name="checkmark-circle" size={64} color={D.online} />
          <Text accessibilityRole="header" style={styles.title}>
            Thanks for letting us know
          </Text>
          <Text notranslate style={styles.hint}>
            {targetName
              ? t("Our moderators will review this. We won't tell {{name}} who reported it.", { name: targetName })
              : t("Our moderators will review this. We won't tell them who reported it.")}
          </Text>
        </View>
      </Sheet>
    );
  }
  return (
    <Sheet visible onClose={onClose} title="Report" scrolls={false}>
      <Text style={styles.question}>
        {account ? 'Why are you reporting this account?' : 'Why are you reporting this?'}
      </Text>
      {reasons ? (
        <ScrollView role="radiogroup" style={styles.reasons}>
          {reasons.map(({ id, label }) => {
            const chosen = id === reason;
            return (
              <Pressable
                key={id}
                role="radio"
                aria-label={t(label)}
                aria-checked={chosen}
                onPress={() => setReason(id)}
                style={({ pressed }) => [styles.reason, pressed && { backgroundColor: D.page }]}
              >
                <Text style={[styles.label, chosen && { fontWeight: '700' }]}>{label}</Text>
                <Ionicons
                  name={chosen ? 'radio-button-on' : 'radio-button-off'}
                  size={22}
                  color={chosen ? D.primary : D.textTertiary}
                />
              </Pressable>
            );
          })}
        </ScrollView>
      ) : (
        <ActivityIndicator color={D.primary} style={styles.loading} />
      )}
      {account ? (
        <SwitchRow
          title="Also block this account"
          subtitle="They won't be able to find or message you."
          value={block}
          onChange={setBlock}
        />
      ) : null}
      {error ? <AlertText style={styles.error}>{error}</AlertText> : null}
      <Button title="Submit report" disabled={!reason} loading={busy} onPress={submit} style={styles.button} />
      <Pressable accessibilityRole="button" onPress={onClose} style={styles.cancel}>
        <Text style={D.font.action}>Cancel</Text>
      </Pressable>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  question: { ...D.font.body, color: D.textSecondary, paddingHorizontal: D.space.lg, paddingBottom: D.space.sm },
  reasons: { flexGrow: 0, flexShrink: 1, maxHeight: 320 },
  reason: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, minHeight: 48, paddingHorizontal: D.space.lg },
  label: { ...D.font.body, flex: 1 },
  loading: { height: 240 },
  error: { ...D.font.meta, color: D.danger, paddingHorizontal: D.space.lg, paddingTop: D.space.sm },
  button: { marginHorizontal: D.space.lg, marginTop: D.space.md },
  cancel: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  thanks: { alignItems: 'center', gap: D.space.sm, paddingHorizontal: 32, paddingVertical: D.space.xl },
  title: { ...D.font.title, textAlign: 'center' },
  hint: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
});
