import { useConsultantProfileContext } from '@/foundation/contexts';
import { useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ConsultantFacts } from '@/shared/consultant-facts/ConsultantFacts';
import { ageIcon, languageIcon, methodIcon, yearsOfExperienceSvg } from '@/shared/consultant-facts/icons';

/** For whom the consultant is there, and how. A company's employees see no years of experience. */
export function ProfileServices({ companyId }: { companyId: string | undefined }) {
  const { consultant } = useConsultantProfileContext();
  const { isBigScreen } = useIsBigScreen();
  return (
    <ConsultantFacts
      isWide={isBigScreen}
      facts={[
        {
          icon: yearsOfExperienceSvg,
          title: strings.experience,
          value: companyId ? '' : consultant?.experience,
        },
        { icon: methodIcon, title: strings.consultationMethod, value: consultant?.acceptedMethodLabel },
        { icon: languageIcon, title: strings.language, value: consultant?.acceptedLanguageLabel },
        { icon: ageIcon, title: strings.consultationAge, value: consultant?.acceptedAgeLabel },
      ]}
    />
  );
}
