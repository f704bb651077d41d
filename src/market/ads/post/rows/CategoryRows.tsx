import { ChipChoice } from '#/ui/form/ChipChoice';
import { LoadedLine } from '#/ui/Loaded';
import { optionsOf } from '../../options';
import type { EntriesState } from '../entries';
import type { Categories } from '../useCategories';
import { Question } from './Question';

interface CategoryRowsProps {
  heading: string;
  categories: Categories;
  form: EntriesState;
}

export function CategoryRows({ heading, categories, form: { entries, change } }: CategoryRowsProps) {
  const { main, subcategories, waitsForPurpose } = categories;
  if (waitsForPurpose) return <Question heading={heading} hint="Select a type to see its categories." />;
  return (
    <>
      <Question heading={heading}>
        <LoadedLine from={main}>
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
        </LoadedLine>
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
