import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import { look } from '../look';
import type { JobPost } from '../records';
import { salaryText } from './jobTexts';

export function JobCard({ job, style }: { job: JobPost; style?: StyleProp<ViewStyle> }) {
  const navigation = useNavigation();
  const company = job.hidecompany === 'Yes' ? '' : job.companyname;
  const where = [job.companycity && `📍 ${job.companycity}`, job.industrytype && `💼 ${t(job.industrytype)}`];
  const salary = job.monthlysalary.map(salaryText).join(', ');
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
            <Ionicons name="business-outline" size={22} color={D.primary} />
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
      {where.some(Boolean) ? (
        <UserText numberOfLines={1} style={styles.line}>
          {where.filter(Boolean).join(' | ')}
        </UserText>
      ) : null}
      {salary ? (
        <UserText numberOfLines={1} style={styles.salary}>
          {`💰 ${salary}`}
        </UserText>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: D.space.sm },
  initial: { fontSize: 19, fontWeight: '700', color: D.primary },
  names: { flex: 1, gap: 2 },
  title: { ...D.font.name, fontSize: 16, fontWeight: '700' },
  line: { ...D.font.meta, fontSize: 14 },
  salary: { ...D.font.action, color: D.text },
});
