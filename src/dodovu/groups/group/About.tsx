import Ionicons from '@expo/vector-icons/Ionicons';
import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { VISIBILITY } from '../groups';
import { RuleList } from '../join/RuleList';
import type { DodovuGroup } from '../records';

export function About({ group }: { group: DodovuGroup }) {
  const { icon, label, about } = VISIBILITY[group.visibility];
  const date = dayjs(group.createdAt).format('D MMMM YYYY');
  return (
    <View style={styles.card}>
      <Heading>About this group</Heading>
      {group.description ? <UserText style={D.font.body}>{group.description}</UserText> : null}
      <Fact icon={icon} title={label} text={t(about)} />
      {group.visibility === 'secret' ? (
        <Fact icon="eye-off" title="Hidden" text={t('Only members can find this group.')} />
      ) : (
        <Fact icon="eye" title="Visible" text={t('Anyone can find this group.')} />
      )}
      {group.postPolicy === 'approval' ? (
        <Fact
          icon="checkmark-done"
          title="Posts are reviewed"
          text={t('Admins approve posts before they appear in the group.')}
        />
      ) : null}
      {group.createdAt ? <Fact icon="time" title="History" text={t('Group created on {{date}}', { date })} /> : null}
      {group.category ? <Fact icon="pricetag" title="Category" text={group.category} /> : null}
      {group.rules.length ? (
        <>
          <View style={styles.line} />
          <Heading>Group rules from the admins</Heading>
          <RuleList rules={group.rules} />
        </>
      ) : null}
    </View>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={D.font.title}>
    {children}
  </Text>
);

const Fact = ({ icon, title, text }: { icon: IconName; title: string; text: string }) => (
  <View style={styles.fact}>
    <Ionicons name={icon} size={22} color={D.textSecondary} />
    <View style={styles.texts}>
      <Text style={D.font.name}>{title}</Text>
      <UserText style={styles.text}>{text}</UserText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: D.space.lg, padding: D.space.lg },
  fact: { flexDirection: 'row', gap: 14 },
  texts: { flex: 1, gap: 2 },
  text: { ...D.font.meta, fontSize: 14, lineHeight: 19 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: D.divider },
});
