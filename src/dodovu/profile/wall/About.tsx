import Ionicons from '@expo/vector-icons/Ionicons';
import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import type { ProfileRecord } from '../records';

export function About({ profile }: { profile?: ProfileRecord }) {
  const joined = dayjs(profile?.enteredby || null);
  const facts = (
    [
      { label: 'Name', icon: 'person-outline', value: profile?.name },
      { label: 'Gender', icon: 'male-female-outline', value: profile?.gender },
      { label: 'Nationality', icon: 'flag-outline', value: profile?.nationality },
      { label: 'Joined', icon: 'calendar-outline', value: joined.isValid() && joined.format('MMMM YYYY') },
    ] as const
  ).filter(({ value }) => value);
  if (!facts.length) return <EmptyState icon="information-circle-outline" title="Nothing filled in yet." />;
  return (
    <View style={styles.facts}>
      {facts.map(({ label, icon, value }) => (
        <View key={label} style={styles.fact}>
          <Ionicons name={icon} size={22} color={D.textSecondary} />
          <View style={styles.texts}>
            <Text style={D.font.meta}>{label}</Text>
            {/* The gender is one of the app's own words. */}
            <Text notranslate={label !== 'Gender'} style={D.font.body}>
              {value}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: D.space.lg, padding: D.space.lg },
  fact: { flexDirection: 'row', alignItems: 'center', gap: D.space.lg },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
});
