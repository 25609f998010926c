import { ScrollView, StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { useUserId } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { type InsurancePolicyRecord, useInsuranceEligibility, useInsuranceList } from '@/server/insurance';
import { withAccount } from '@/shared/guest-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { BookInstantModal } from '../instant/BookInstantModal';
import { useInsuredPerson } from '../insured-person';
import { AddInsuranceModal } from '../link/AddInsuranceModal';
import { VerifyIdModalV2 } from '../VerifyIdModalV2';
import { EligibilityModal } from './EligibilityModal';
import { StepsComponent } from './StepsComponent';

/** Takes a patient from nothing to a session that the insurer pays for, step by step. */
export default function AddInsuranceScreen() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  const person = useInsuredPerson();
  const policies = useInsuranceList({ enabled: Boolean(useUserId()) });
  const [policy] = policies.data ?? [];
  const eligibility = useInsuranceEligibility(policy?._id);
  const identity = useSheet();
  const linking = useSheet();
  const checking = useSheet();
  const booking = useSheet<InsurancePolicyRecord>();
  const addInsurance = useSharedValue(0);
  const otherSheets = useSharedValue(0);
  const isSheetUp = [identity, linking, checking, booking].some(({ show }) => show);

  /** Every button leads to the first step that is missing. */
  const onStartPress = () => {
    if (!person?.isVerified) {
      report(insuranceEvents.identityPressed);
      identity.open();
    } else if (!policy) {
      report(insuranceEvents.linkingPressed);
      linking.open();
    } else if (eligibility.data) {
      report(insuranceEvents.bookingPressed);
      booking.open(policy);
    } else {
      report(insuranceEvents.eligibilityPressed);
      // The insurer takes its time: what is being asked isn't asked again.
      if (!eligibility.isFetching) void eligibility.refetch();
      checking.open();
    }
  };

  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  const isUnread = !policies.data && !policies.isIdle;
  return (
    <RecedingPage behind={[addInsurance, otherSheets]} style={room}>
      <AppStatusBar barStyle={isSheetUp ? 'light-content' : 'dark-content'} />
      <AppHeader title={strings.insuredSessionInSteps} />
      {isUnread && (policies.isError || policies.isPaused) ? (
        <LoadProblem isOffline={policies.isPaused} onRetry={() => void policies.refetch()} />
      ) : isUnread || (!person && !policies.isIdle) ? (
        <AppLoading />
      ) : (
        <ScrollView
          contentContainerStyle={[styles.steps, { paddingBottom: down.edge + bottom + sessionCard }]}
        >
          <StepsComponent
            onStartPress={() => withAccount(onStartPress)}
            isVerified={Boolean(person?.isVerified)}
            insuranceData={policies.data ?? []}
            eligibilityData={eligibility.data}
          />
        </ScrollView>
      )}
      {identity.visible ? (
        <SheetPart state={identity}>
          <VerifyIdModalV2 {...identity} translateYModal={otherSheets} />
        </SheetPart>
      ) : null}
      <AddInsuranceModal state={linking} translateYModal={addInsurance} />
      <EligibilityModal state={checking} translateYModal={otherSheets} eligibility={eligibility} />
      <BookInstantModal state={booking} />
    </RecedingPage>
  );
}

const styles = StyleSheet.create({
  steps: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.apart },
});
