import { useEffect, useState } from 'react';
import { useLang } from '@/foundation/language';
import { type LanguageCode } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { typedText } from '@/ui-kit/inputs/typed-digits';
import { type NationaltyRecord } from './nationalties';

const saudiArabia: NationaltyRecord = {
  alpha_2_code: 'SA',
  dial_code: '+966',
  nationality: 'Saudi',
  names: { en: 'Saudi Arabia', ar: 'المملكة العربية السعودية' },
  otherNames: '',
};

/** The countries whose numbers the service accepts: the home country first, and the others by name. */
export function offeredCountries(table: NationaltyRecord[], allowedCodes: string[], language: LanguageCode) {
  const allowed = new Set(allowedCodes.map((code) => `+${code}`));
  const isHome = ({ alpha_2_code }: NationaltyRecord) => alpha_2_code === saudiArabia.alpha_2_code;
  const offered = table.filter(({ dial_code }) => allowed.has(dial_code));
  if (!offered.length) return [saudiArabia];
  // Made once: Android looks through all its languages for each one, which takes a second for all countries.
  const { compare } = new Intl.Collator(language);
  return offered.sort(
    (a, b) => Number(isHome(b)) - Number(isHome(a)) || compare(a.names[language], b.names[language]),
  );
}

/** `isLoading` while more countries may come, `hasFailed` if they couldn't be loaded. */
export function useCountries() {
  const language = useLang();
  const { data: settings, isError, isPaused, refetch } = useAppSettings();
  const [table, setTable] = useState<NationaltyRecord[]>();
  const [isTableMissing, setIsTableMissing] = useState(false);
  useEffect(() => {
    if (isTableMissing) return;
    // The table is large, so it is only loaded when the list opens.
    import('./nationalties').then(
      ({ Nationalties }) => setTable(Nationalties),
      () => setIsTableMissing(true),
    );
  }, [isTableMissing]);

  const hasFailed = isTableMissing || (!settings && (isError || isPaused));
  return {
    countries: offeredCountries(table ?? [], settings?.allowedCountryCodes ?? [], language),
    hasFailed,
    isLoading: !hasFailed && !(settings && table),
    tryAgain: () => {
      setIsTableMissing(false);
      if (!settings) void refetch();
    },
  };
}

/** Without hamza, dots and accents, which people leave out when they search. */
const plain = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u064b-\u065f]/g, '')
    .replaceAll('ة', 'ه')
    .replaceAll('ى', 'ي');

/** The words that a country is found by, with and without the Arabic article. */
function words({ alpha_2_code, names, otherNames }: NationaltyRecord) {
  const all = plain(` ${names.ar} ${names.en} ${otherNames} ${alpha_2_code}`);
  return all + all.replaceAll(' ال', ' ');
}

/** Finds countries by their names in both languages or by their calling code. Keeps their order. */
export function searchCountries(countries: NationaltyRecord[], text: string): NationaltyRecord[] {
  const wanted = plain(typedText(text, 'numeric')).trim().replace(/\s+/g, ' ');
  if (!/^[+\d][\d ()-]*$/.test(wanted)) {
    return countries.filter((country) => words(country).includes(` ${wanted}`));
  }
  const code = wanted.replace(/\D/g, '').replace(/^0+/, '');
  return countries.filter(({ dial_code }) => dial_code.startsWith(`+${code}`));
}
