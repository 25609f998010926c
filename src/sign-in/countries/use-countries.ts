import { useEffect, useState } from 'react';
import { useLang } from '@/foundation/language';
import { type LanguageCode } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { type NationaltyRecord } from './nationalties';

const saudiArabia: NationaltyRecord = {
  alpha_2_code: 'SA',
  dial_code: '+966',
  nationality: 'Saudi',
  names: { en: 'Saudi Arabia', ar: 'المملكة العربية السعودية' },
  otherNames: '',
};

/** The countries whose numbers the service accepts, the home country first and the others by name. */
export function offeredCountries(table: NationaltyRecord[], allowedCodes: string[], language: LanguageCode) {
  const allowed = new Set(allowedCodes.map((code) => `+${code}`));
  const isHome = ({ alpha_2_code }: NationaltyRecord) => alpha_2_code === saudiArabia.alpha_2_code;
  const offered = table.filter(({ dial_code }) => allowed.has(dial_code));
  if (!offered.length) return [saudiArabia];
  return offered.sort(
    (a, b) =>
      Number(isHome(b)) - Number(isHome(a)) || a.names[language].localeCompare(b.names[language], language),
  );
}

/** `isLoading` while there may be more of them, `hasFailed` when those could not be loaded. */
export function useCountries() {
  const language = useLang();
  const { data: settings, isError, isPaused, refetch } = useAppSettings();
  const [table, setTable] = useState<NationaltyRecord[]>();
  const [isTableMissing, setIsTableMissing] = useState(false);
  useEffect(() => {
    if (isTableMissing) return;
    // The table is large for what most people need of it, so it comes when the list opens.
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
