import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ConsultantsHOC } from './tabs/ConsultantsHOC';

/** Consultants who hold sessions for two. Their lists know them by the name of this route. */
export default function CoupleTherapyScreen() {
  return (
    <AppScreenContainer>
      <ConsultantsHOC />
    </AppScreenContainer>
  );
}
