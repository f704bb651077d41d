import type { KeyboardTypeOptions, TextInputProps } from 'react-native';
import type { ServerData } from '#/core/useServerData';
import type { Option } from '#/ui/form/Picker';
import type { JobCategory } from '../records';

export type Values = Record<string, string | string[]>;

type Options = readonly (string | Option)[];

export interface FormField {
  key: string;
  label: string;
  placeholder?: string;
  /** Makes it a picker. */
  options?: Options;
  /** Where the options come from. */
  from?: Omit<ServerData<unknown>, 'change'>;
  /** Its empty entry can't be chosen. */
  required?: boolean;
  /** Makes it chips, of which several can be chosen. */
  chips?: string[];
  /** Its chips are names. */
  notranslate?: boolean;
  /** Makes it a picker of the chosen category's sub-categories. */
  subcategoriesOf?: JobCategory[];
  kind?: 'lines' | 'day';
  keyboard?: KeyboardTypeOptions;
  /** What of the user's own the phone may fill in. */
  autoComplete?: TextInputProps['autoComplete'];
  /** What a change of the text becomes. */
  mask?: (typed: string, before: string) => string;
}

export const nothing = (label: string): Option => ({ value: '', label });

export const bySlug = (rows: { slug: string; title: string }[]) =>
  rows.map(({ slug, title }): Option => ({ value: slug, label: title }));

export const EDUCATION = [
  nothing('Select education level'),
  'High School / Secondary',
  "Bachelor's Degree",
  "Master's Degree",
  'PhD',
];
