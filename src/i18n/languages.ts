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

const rightToLeft = ['ar', 'fa-AF', 'fa', 'he', 'ps', 'ur'];
const builtIn = ['en', 'ar', 'hi', 'bn'];

/** Every language that the app can be shown in. Where several rows match, the first one counts. */
export const LANGUAGES: readonly LanguageEntry[] = [
  ['en', 'English', 'English'],
  ['ar', 'Arabic', 'العربية'],
  ['hi', 'Hindi', 'हिन्दी'],
  ['bn', 'Bengali', 'বাংলা'],
  ['af', 'Afrikaans', 'Afrikaans'],
  ['sq', 'Albanian', 'Shqip'],
  ['am', 'Amharic', 'አማርኛ'],
  ['hy', 'Armenian', 'Հայերեն', 'hy-am'],
  ['az', 'Azerbaijani', 'Azərbaycan'],
  ['bs', 'Bosnian', 'Bosanski'],
  ['bg', 'Bulgarian', 'Български'],
  ['ca', 'Catalan', 'Català'],
  ['zh', 'Chinese (Simplified)', '中文（简体）', 'zh-cn'],
  ['zh-TW', 'Chinese (Traditional)', '中文（繁體）', 'zh-tw'],
  ['hr', 'Croatian', 'Hrvatski'],
  ['cs', 'Czech', 'Čeština'],
  ['da', 'Danish', 'Dansk'],
  ['fa-AF', 'Dari', 'دری', 'fa'],
  ['nl', 'Dutch', 'Nederlands'],
  ['et', 'Estonian', 'Eesti'],
  ['fa', 'Persian', 'فارسی'],
  ['tl', 'Filipino', 'Filipino', 'tl-ph'],
  ['fi', 'Finnish', 'Suomi'],
  ['fr', 'French', 'Français'],
  ['fr-CA', 'French (Canada)', 'Français (Canada)', 'fr-ca'],
  ['ka', 'Georgian', 'ქართული'],
  ['de', 'German', 'Deutsch'],
  ['el', 'Greek', 'Ελληνικά'],
  ['gu', 'Gujarati', 'ગુજરાતી'],
  ['ht', 'Haitian Creole', 'Kreyòl Ayisyen'],
  ['ha', 'Hausa', 'Hausa', 'en'],
  ['he', 'Hebrew', 'עברית'],
  ['hu', 'Hungarian', 'Magyar'],
  ['is', 'Icelandic', 'Íslenska'],
  ['id', 'Indonesian', 'Bahasa Indonesia'],
  ['ga', 'Irish', 'Gaeilge'],
  ['it', 'Italian', 'Italiano'],
  ['ja', 'Japanese', '日本語'],
  ['kn', 'Kannada', 'ಕನ್ನಡ'],
  ['kk', 'Kazakh', 'Қазақ тілі'],
  ['ko', 'Korean', '한국어'],
  ['lv', 'Latvian', 'Latviešu'],
  ['lt', 'Lithuanian', 'Lietuvių'],
  ['mk', 'Macedonian', 'Македонски'],
  ['ms', 'Malay', 'Bahasa Melayu'],
  ['ml', 'Malayalam', 'മലയാളം'],
  ['mt', 'Maltese', 'Malti'],
  ['mr', 'Marathi', 'मराठी'],
  ['mn', 'Mongolian', 'Монгол'],
  ['no', 'Norwegian', 'Norsk', 'nb'],
  ['pa', 'Punjabi', 'ਪੰਜਾਬੀ', 'pa-in'],
  ['ps', 'Pashto', 'پښتو', 'en'],
  ['pl', 'Polish', 'Polski'],
  ['pt', 'Portuguese (Brazil)', 'Português (Brasil)', 'pt-br'],
  ['pt-PT', 'Portuguese (Portugal)', 'Português (Portugal)', 'pt'],
  ['ro', 'Romanian', 'Română'],
  ['ru', 'Russian', 'Русский'],
  ['sr', 'Serbian', 'Српски', 'sr-cyrl'],
  ['si', 'Sinhala', 'සිංහල'],
  ['sk', 'Slovak', 'Slovenčina'],
  ['sl', 'Slovenian', 'Slovenščina'],
  ['so', 'Somali', 'Soomaali', 'en'],
  ['es', 'Spanish (Spain)', 'Español (España)'],
  ['es-MX', 'Spanish (Mexico)', 'Español (México)', 'es-mx'],
  ['sw', 'Swahili', 'Kiswahili'],
  ['sv', 'Swedish', 'Svenska'],
  ['ta', 'Tamil', 'தமிழ்'],
  ['te', 'Telugu', 'తెలుగు'],
  ['th', 'Thai', 'ไทย'],
  ['tr', 'Turkish', 'Türkçe'],
  ['uk', 'Ukrainian', 'Українська'],
  ['ur', 'Urdu', 'اردو'],
  ['uz', 'Uzbek', 'O‘zbek'],
  ['vi', 'Vietnamese', 'Tiếng Việt'],
  ['cy', 'Welsh', 'Cymraeg'],
].map(([code, english, name, dateLocale = code]) => ({
  code,
  name,
  english,
  rtl: rightToLeft.includes(code),
  builtIn: builtIn.includes(code),
  dateLocale,
}));

export const languageOf = (code: unknown) => LANGUAGES.find((language) => language.code === code);
