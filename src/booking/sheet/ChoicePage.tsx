import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { PaymentMethods } from '@/shared/payment-marks/PaymentMethods';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { DurationList } from '../choices/DurationList';
import { PackagesList } from '../choices/PackagesList';
import { PaymentHint } from './PaymentHint';
import { type useChoices } from './use-choices';

type Choices = ReturnType<typeof useChoices>;

/** Stands in for what can't go on without the lengths and packages. */
export function MissingChoices({ choices }: { choices: Choices }) {
  const { isFailed, isOffline, retry } = choices;
  return isFailed || isOffline ? <LoadProblem isOffline={isOffline} onRetry={retry} /> : <AppLoading />;
}

interface ChoicePageProps {
  choices: Choices;
  /** Packages aren't on offer. */
  isSingle: boolean;
}

/** How long the session lasts, and how many are bought together. */
export function ChoicePage({ choices, isSingle }: ChoicePageProps) {
  const { duration, setDuration, selectedPackage } = useConsultantProfileContext();
  if (choices.isLoading) return <MissingChoices choices={choices} />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <View style={styles.lists}>
        <DurationList durations={choices.durations} chosen={duration} onChoose={setDuration} />
        {isSingle ? null : <PackagesList packages={choices.packages} isFixed={choices.isHalfPrice} />}
      </View>
      {/* Fixed to the foot of a small phone, these two would cover the package that was just chosen. */}
      {selectedPackage && selectedPackage.numberOfAppointments !== 1 ? <PaymentHint /> : null}
      <View style={styles.marks}>
        <PaymentMethods withTamara />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  lists: { flexGrow: 1, paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.far },
  marks: { paddingVertical: down.near },
});
