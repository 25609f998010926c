import { useLang } from '@/foundation/language';
import { useAppSettings } from '@/server/account';
import { HalvioPlusContentAR, HalvioPlusContentEN } from '../plan-labels';

/** For how long a membership lasts, in the patient's language. "" while that isn't known. */
export function usePeriod() {
  const language = useLang();
  return useAppSettings().data?.halvioPlusExpirationLabel[language] ?? '';
}

/** What every membership gives. Nothing before the settings have come. */
export function useBenefits() {
  const content = useLang() === 'ar' ? HalvioPlusContentAR : HalvioPlusContentEN;
  const { data: settings } = useAppSettings();
  const period = usePeriod();
  return settings && content(settings.halvioPlusPercentage, period);
}
