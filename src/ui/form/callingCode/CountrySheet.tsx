import { lineStart } from '#/i18n/lineStart';
import { useLanguage } from '#/i18n/TranslationProvider';
import { type Country, flagOf } from '../country';
import { OptionSheet } from '../Picker';
import { countries } from './countries';

interface CountrySheetProps {
  value: Country;
  onChange: (country: Country) => void;
  onClose: () => void;
}

/** What people call these countries more often than by their names. */
const shortNames: Record<string, string | undefined> = { AE: 'UAE', GB: 'UK', SA: 'KSA', US: 'USA' };

/** The chosen country first, then all by their names in the user's language. The English name finds them too. */
export default function CountrySheet({ value, onChange, onClose }: CountrySheetProps) {
  const { language } = useLanguage();
  const { compare } = new Intl.Collator(language);
  const rows = countries
    .map(([code, callingCode, en, ar, hi, bn]) => ({ code, callingCode, en, name: { ar, hi, bn }[language] ?? en }))
    .sort((a, b) => Number(b.code === value.code) - Number(a.code === value.code) || compare(a.name, b.name));
  return (
    <OptionSheet
      label="Country"
      options={rows.map(({ code, callingCode, en, name }) => ({
        value: code,
        label: `${lineStart}${flagOf(code)}  ${name}`,
        hint: `${lineStart}\u200e+${callingCode}${name === en ? '' : `${lineStart} · ${en}`}`,
        alias: shortNames[code],
      }))}
      value={value.code}
      onChange={(code) => onChange({ code, callingCode: rows.find((row) => row.code === code)!.callingCode })}
      onClose={onClose}
    />
  );
}
