import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getConsent, setConsent } from '#/core/analytics/consent';
import { currentUserId } from '#/core/session/storedUser';
import { useSteady } from '#/core/steady';
import { storage } from '#/core/storage';
import { toast } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { Button } from '#/ui/form/Button';
import type { IconName } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';

interface AnalyticsNoticeProps {
  onFindFriends?: () => void;
}

const points: { icon: IconName; title: string; body: string }[] = [
  {
    icon: 'pulse-outline',
    title: 'What you do in the app',
    body: 'Likes, comments, shares, follows, sign-ins and which screens you open — to see what people use and make it better.',
  },
  {
    icon: 'phone-portrait-outline',
    title: 'Your device',
    body: 'Phone make and model, Android or iOS version, app version, language and carrier.',
  },
  {
    icon: 'globe-outline',
    title: 'Approximate location',
    body: 'Your country and city, worked out from your internet address — not GPS.',
  },
  {
    icon: 'wifi-outline',
    title: 'Connection type',
    body: 'Whether you are on Wi-Fi or mobile data. Never the names of Wi-Fi networks.',
  },
];

const seenKey = (userId: string) => `privacy-notice-seen:${userId}`;

/** On this phone the notice is done with for this user. */
async function remember() {
  const userId = await currentUserId();
  if (userId) await storage.set(seenKey(userId), '1');
}

/** Whether the user has still to see the notice; when the server doesn't say, the next visit asks again. */
async function isNoticeDue() {
  const userId = await currentUserId();
  if (!userId || (await storage.get(seenKey(userId)).catch(() => null))) return false;
  const consent = await getConsent();
  if (consent?.noticeSeen) await remember();
  return consent !== undefined && !consent.noticeSeen;
}

/** Tells every user once what is recorded about the use of the app, and lets them refuse. */
export default function AnalyticsNotice({ onFindFriends }: AnalyticsNoticeProps) {
  const [due, setDue] = useState(false);
  const [visible, setVisible] = useState(false);
  const steady = useSteady();

  useEffect(() => {
    void isNoticeDue().then(setDue);
  }, []);
  // An iPhone never shows it where a sheet was opened before the server had answered.
  if (due && !steady) {
    setDue(false);
    setVisible(true);
  }

  const accept = async () => {
    setVisible(false);
    await remember();
    setConsent({ noticeSeen: true }).catch(() => undefined);
  };
  const refuse = useAction(
    async () => {
      // A refusal that was lost must not look accepted.
      await setConsent({ optOut: true, noticeSeen: true });
      await remember();
      setVisible(false);
    },
    () => toast({ type: 'error', title: "Couldn't save that" }),
  );

  const findFriends = () => void accept().then(onFindFriends);
  return (
    <Sheet
      visible={visible}
      label="Your privacy on Plendi"
      closeOnBackdrop={false}
      closeOnBack={!refuse.busy}
      onClose={accept}
      footer={
        <View style={styles.footer}>
          <Button title="OK" onPress={accept} disabled={refuse.busy} />
          <View style={styles.links}>
            <Link title="Turn off analytics" onPress={refuse.run} disabled={refuse.busy} />
            {onFindFriends ? (
              <Link title="Find friends from contacts" onPress={findFriends} disabled={refuse.busy} />
            ) : null}
          </View>
        </View>
      }
    >
      <View style={styles.content}>
        <View style={styles.badge}>
          <Ionicons name="shield-checkmark" size={30} color={D.primary} />
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          Your privacy on Plendi
        </Text>
        <Text style={styles.lead}>To understand how Plendi is used and improve it, we record:</Text>
        {points.map(({ icon, title, body }) => (
          <View key={icon} style={styles.point}>
            <View style={styles.disc}>
              <Ionicons name={icon} size={20} color={D.primary} />
            </View>
            <View style={styles.texts}>
              <Text style={styles.heading}>{title}</Text>
              <Text style={styles.body}>{body}</Text>
            </View>
          </View>
        ))}
        <View style={styles.box}>
          <Ionicons name="lock-closed" size={16} color={D.textSecondary} />
          <Text style={[styles.body, styles.texts]}>
            We never read your contacts unless you choose to find friends from them, and then only to match people
            already on Plendi.
          </Text>
        </View>
        <Text style={styles.hint}>You can switch analytics off any time in Settings › Account privacy.</Text>
      </View>
    </Sheet>
  );
}

const Link = ({ title, ...press }: { title: string; onPress: () => void; disabled: boolean }) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={6}
    style={({ pressed }) => [styles.link, (pressed || press.disabled) && { opacity: 0.5 }]}
    {...press}
  >
    <Text style={styles.linkTitle}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: D.space.xl, paddingTop: D.space.md, paddingBottom: D.space.sm },
  badge: {
    alignSelf: 'center',
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  title: { fontSize: 20, fontWeight: '700', color: D.text, textAlign: 'center', marginTop: D.space.md },
  lead: { ...D.font.body, color: D.textSecondary, textAlign: 'center', marginTop: 6, marginBottom: D.space.sm },
  point: { flexDirection: 'row', gap: D.space.md, paddingVertical: D.space.sm },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  texts: { flex: 1 },
  heading: { ...D.font.name },
  body: { ...D.font.meta, lineHeight: 18, marginTop: 1 },
  box: {
    flexDirection: 'row',
    gap: 10,
    marginTop: D.space.sm,
    padding: D.space.md,
    borderRadius: D.radius.lg,
    backgroundColor: D.page,
  },
  hint: { ...D.font.tiny, textAlign: 'center', marginTop: D.space.md },
  footer: { paddingHorizontal: D.space.xl, paddingTop: D.space.md },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: D.space.xs },
  link: { minHeight: 44, justifyContent: 'center' },
  linkTitle: { fontSize: 14, fontWeight: '600', color: D.primary },
});
