export interface LanguageEntry {
  code: string;
  /** In the language itself. */
  name: string;
  english: string;
  rtl: boolean;
  /** Its dictionary is part of the app. */
  builtIn: boolean;
  dateLocale: string;
}

export const LANGUAGES: LanguageEntry[] = [
  { code: 'en', name: 'English', english: 'English', rtl: false, builtIn: true, dateLocale: 'en' },
];
