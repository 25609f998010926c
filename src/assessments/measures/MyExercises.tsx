import { ScrollView } from 'react-native';
import { across, down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { MeasuresSection } from './MeasuresSection';

/** All measures on a screen of their own. */
export default function MyExercises() {
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  return (
    <AppScreenContainer bottomInsets={0}>
      <AppHeader title={strings.measuresOfMentalHealth} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingTop: down.apart,
          paddingHorizontal: Math.floor(across.edge),
          paddingBottom: bottom + down.apart + sessionCard,
        }}
      >
        <MeasuresSection />
      </ScrollView>
    </AppScreenContainer>
  );
}
