import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { Chip } from '#/ui/Chip';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Loaded } from '#/ui/Loaded';
import { Screen } from '#/ui/Screen';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import { Facts, NoEntries } from '../cv/entries';
import { jobsApi } from '../jobsApi';
import { jobColors, look } from '../look';
import type { CvRecord } from '../records';
import { useJobCategories } from '../useJobCategories';

const FILTERS = ['City', 'Category', 'Experience', 'Education', 'Reset'];

export default function JobHireDashboard() {
  const [choosing, setChoosing] = useState(true);
  const candidates = useServerData({ name: ['candidates'], load: jobsApi.candidates });
  return (
    <Screen title="Candidates" actions={<Button compact title="Filter" colors={jobColors} />}>
      <View>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.filters}>
          <IconButton icon="funnel" label="Filter" size={16} disc={36} color={D.onPrimary} fill={jobColors.accent} />
          {FILTERS.map((title) => (
            <Chip key={title} title={title} onPress={() => {}} />
          ))}
        </ScrollView>
      </View>
      <ScrollView contentContainerStyle={styles.cards}>
        <Loaded from={candidates}>
          {(cvs) =>
            cvs.length ? (
              cvs.map((cv, index) => <Candidate key={index} cv={cv} />)
            ) : (
              <EmptyState icon="people-outline" title="No results" />
            )
          }
        </Loaded>
      </ScrollView>
      {choosing ? <JobCategoryModal onClose={() => setChoosing(false)} /> : null}
    </Screen>
  );
}

const Candidate = ({ cv: { basicinfo, qualification } }: { cv: CvRecord }) => (
  <View style={[look.card, styles.card]}>
    <View>
      {basicinfo.title ? <UserText style={D.font.title}>{basicinfo.title}</UserText> : null}
      <UserText style={D.font.action}>{`${t('AED')} : ${basicinfo.desiredSalary}`}</UserText>
    </View>
    {qualification.map(({ degree, startYear, endYear }, index) => (
      <Facts
        key={index}
        framed
        facts={[
          ['Degree', degree, 'choice'],
          ['Start Year', startYear],
          ['End Year', endYear],
        ]}
      />
    ))}
    {qualification.length ? null : <NoEntries>No qualification found</NoEntries>}
    {basicinfo.currentcity ? (
      <View style={styles.city}>
        <Ionicons name="location-outline" size={16} color={D.textSecondary} />
        <UserText style={D.font.meta}>{basicinfo.currentcity}</UserText>
      </View>
    ) : null}
    <Button compact title="View Profile" colors={jobColors} />
  </View>
);

function JobCategoryModal({ onClose }: { onClose: () => void }) {
  const categories = useJobCategories();
  const [expanded, setExpanded] = useState<string>();
  return (
    <Sheet visible tall title="Select Job Category" closeOnBackdrop={false} onClose={onClose}>
      <Loaded from={categories}>
        {(rows) =>
          rows.map(({ _id, title, subcategories }) => (
            <View key={_id} style={styles.group}>
              <Pressable
                accessibilityRole="button"
                aria-expanded={expanded === _id}
                style={[look.row, styles.category]}
                onPress={() => setExpanded(expanded === _id ? undefined : _id)}
              >
                <Text style={[D.font.name, look.grow]}>{title}</Text>
                <Ionicons name={expanded === _id ? 'chevron-up' : 'chevron-down'} size={18} color={D.textSecondary} />
              </Pressable>
              {(expanded === _id ? subcategories : []).map((one) => (
                <Pressable key={one._id} accessibilityRole="button" onPress={onClose}>
                  <Text style={styles.subcategory}>{one.title}</Text>
                </Pressable>
              ))}
            </View>
          ))
        }
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  filters: { alignItems: 'center', gap: D.space.sm, paddingHorizontal: D.space.lg, paddingVertical: D.space.md },
  cards: { flexGrow: 1, gap: D.space.md, paddingHorizontal: D.space.lg, paddingBottom: D.space.lg },
  card: { gap: 10 },
  city: { flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  group: { paddingHorizontal: D.space.lg, paddingBottom: D.space.sm },
  category: { padding: 14, borderRadius: D.radius.lg, backgroundColor: D.raised },
  subcategory: { ...D.font.body, paddingVertical: D.space.md, paddingHorizontal: 28 },
});
