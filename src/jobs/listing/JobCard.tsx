import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import { look } from '../look';
import type { JobPost } from '../records';
import { salaryText } from './jobTexts';

/** Two texts: in a single one, a word of the other script would carry the sign to the far side. */
const Fact = ({ sign, text, style = styles.line }: { sign: string; text: string; style?: TextStyle }) =>
  text ? (
    <View style={styles.facts}>
      <UserText style={style}>{sign}</UserText>
      <UserText numberOfLines={1} style={[style, styles.cut]}>
        {text}
      </UserText>
    </View>
  ) : null;

export function JobCard({ job, style }: { job: JobPost; style?: StyleProp<ViewStyle> }) {
  const navigation = useNavigation();
  const company = job.hidecompany === 'Yes' ? '' : job.companyname;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('JobDetails', { _id: job._id })}
      style={({ pressed }) => [look.card, styles.card, style, pressed && look.pressed]}
    >
      <View style={look.row}>
        <View style={look.disc}>
          {company ? (
            <UserText style={styles.initial}>{[...company][0]}</UserText>
          ) : (
            <Ionicons name="business-outline" size={22} color={D.onPrimarySoft} />
          )}
        </View>
        <View style={styles.names}>
          <UserText numberOfLines={1} style={styles.title}>
            {job.jobtitle}
          </UserText>
          {company ? (
            <UserText numberOfLines={1} style={styles.line}>
              {company}
            </UserText>
          ) : null}
        </View>
        <Ionicons name="chevron-forward" size={18} color={D.textTertiary} />
      </View>
      {job.companycity || job.industrytype ? (
        <View style={styles.facts}>
          <Fact sign="📍" text={job.companycity} />
          {job.companycity && job.industrytype ? <UserText style={styles.line}>|</UserText> : null}
          <Fact sign="💼" text={t(job.industrytype)} />
        </View>
      ) : null}
      <Fact sign="💰" text={job.monthlysalary.map(salaryText).join(', ')} style={styles.salary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: D.space.sm },
  initial: { fontSize: 19, fontWeight: '700', color: D.onPrimarySoft },
  names: { flex: 1, gap: 2 },
  title: { ...D.font.name, fontSize: 16, fontWeight: '700' },
  line: { ...D.font.meta, fontSize: 14 },
  facts: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: D.space.xs },
  cut: { flexShrink: 1 },
  salary: { ...D.font.action, color: D.text },
});
