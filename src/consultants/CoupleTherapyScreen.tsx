import { strings } from '@/foundation/strings';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ConsultantsHOC } from '@/consultants/tabs/ConsultantsHOC';

/** Consultants who hold sessions for two. Their lists know them by the name of this route. */
export default function CoupleTherapyScreen() {
  usePageTitle(strings.coupleConsultants);
  return (
    <AppScreenContainer>
      <ConsultantsHOC />
    </AppScreenContainer>
  );
}
