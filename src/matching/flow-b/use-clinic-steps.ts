import { useAppointmentPriceRanges, useFindLangSettings, useSubcategories } from '@/server/consultants';
import {
  HelpFiltrationDataStep5,
  HelpFiltrationDataStep7,
  languagesStep,
  pricesStep,
  subProblemsStep,
} from '../questionnaire/step-data';
import { type ClinicOfList } from '../routes';
import { useClinicPrices } from '../use-clinic-prices';

/** What a clinic asks, in its order. */
export function useClinicSteps(clinic: ClinicOfList) {
  const { subCategories = [] } = clinic;
  const problems = useSubcategories((all) => all.filter(({ _id }) => subCategories.includes(_id)));
  const languages = useFindLangSettings();
  const ranges = useAppointmentPriceRanges();
  return [
    ...(subCategories.length ? [subProblemsStep(problems)] : []),
    HelpFiltrationDataStep5(),
    languagesStep(languages),
    HelpFiltrationDataStep7(),
    pricesStep(ranges, useClinicPrices(clinic)),
  ];
}
