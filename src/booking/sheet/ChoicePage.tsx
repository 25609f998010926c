import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { PaymentMethods } from '@/checkout/sections/PaymentMethods';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { DurationList } from '../choices/DurationList';
import { PackagesList } from '../choices/PackagesList';
import { isSingleOnly } from './booking-kind';
import { PaymentHint } from './PaymentHint';
import { type useChoices } from './use-choices';

type Choices = ReturnType<typeof useChoices>;

/** Stands in for what can't go on without the lengths and packages. */
export function MissingChoices({ choices }: { choices: Choices }) {
  const { isFailed, isOffline, retry } = choices;
  return isFailed || isOffline ? <LoadProblem isOffline={isOffline} onRetry={retry} /> : <AppLoading />;
}

/** How long the session lasts, and how many are bought together. */
export function ChoicePage({ choices }: { choices: Choices }) {
  const route = useRouteParams<'consultant-profile'>();
  const { duration, setDuration, selectedPackage } = useConsultantProfileContext();
  if (choices.isLoading) return <MissingChoices choices={choices} />;
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.lists}>
        <DurationList durations={choices.durations} chosen={duration} onChoose={setDuration} />
        {isSingleOnly(route) ? null : (
          <PackagesList packages={choices.packages} isFixed={choices.isHalfPrice} />
        )}
      </ScrollView>
      {selectedPackage && selectedPackage.numberOfAppointments !== 1 ? <PaymentHint /> : null}
      <View style={styles.marks}>
        <PaymentMethods withTamara />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  lists: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.far },
  marks: { paddingVertical: down.near },
});
