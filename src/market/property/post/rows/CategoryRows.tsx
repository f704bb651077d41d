import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { ChipChoice } from '#/ui/form/ChipChoice';
import { Loaded } from '#/ui/Loaded';
import { Spinner } from '#/ui/Spinner';
import type { ListingSubcategory } from '../../records';
import type { EntriesState } from '../entries';
import type { Categories } from '../useCategories';
import { Question } from './Question';

const optionsOf = (rows: ListingSubcategory[]) => rows.map(({ _id, name }) => ({ value: _id, label: name }));

interface CategoryRowsProps {
  heading: string;
  categories: Categories;
  form: EntriesState;
}

export function CategoryRows({ heading, categories, form: { entries, change } }: CategoryRowsProps) {
  const { main, subcategories, waitsForPurpose } = categories;
  if (waitsForPurpose) return <Question heading={heading} hint="Select a type to see its categories." />;
  const failed = (
    <View style={styles.line}>
      <Text style={styles.failed}>{"Couldn't load this"}</Text>
      <Button compact variant="soft" title="Try again" onPress={() => void main.reload()} />
    </View>
  );
  return (
    <>
      <Question heading={heading}>
        <Loaded from={main} loading={<Spinner style={styles.line} />} failed={failed}>
          {(rows) => (
            <ChipChoice
              key={entries.propertyType}
              sideways
              label={heading}
              options={optionsOf(rows)}
              value={entries.mainCategory}
              onChange={(mainCategory) => change({ mainCategory, subCategory: '' })}
            />
          )}
        </Loaded>
      </Question>
      {entries.mainCategory ? (
        <Question heading="Sub Category">
          <ChipChoice
            key={entries.mainCategory}
            sideways
            label="Sub Category"
            options={optionsOf(subcategories)}
            value={entries.subCategory}
            onChange={(subCategory) => change({ subCategory })}
          />
        </Question>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  line: { height: 36, padding: 0, flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  failed: { ...D.font.body, flexShrink: 1, color: D.textSecondary },
});
