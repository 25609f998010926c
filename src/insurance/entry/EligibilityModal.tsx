import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type useInsuranceEligibility } from '@/server/insurance';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { failureIcon } from '../icons';
import { coverProblem } from '../insurer-message';

interface EligibilityModalProps {
  state: SheetState;
  /** Receives how far the sheet is open, for the page behind it. */
  translateYModal: SharedValue<number>;
  eligibility: ReturnType<typeof useInsuranceEligibility>;
}

/** Waits for the insurer, and says whether it pays for sessions here. */
export function EligibilityModal({ state, translateYModal, eligibility }: EligibilityModalProps) {
  const isBusy = eligibility.isLoading || eligibility.isFetching;
  return (
    <Sheet
      isTall
      state={state}
      title={strings.supportedHalvio2}
      animatedValue={translateYModal}
      action={
        isBusy ? null : (
          <ActionButton
            btnText={eligibility.isError ? strings.close : strings.continue}
            onPress={state.onClose}
          />
        )
      }
    >
      <Answer eligibility={eligibility} isBusy={isBusy} />
    </Sheet>
  );
}

function Answer({ eligibility, isBusy }: Pick<EligibilityModalProps, 'eligibility'> & { isBusy: boolean }) {
  const { isError, error } = eligibility;
  const tell = useEffectEvent(() =>
    report(isError ? insuranceEvents.eligibilityFailed : insuranceEvents.eligibilityConfirmed),
  );
  useEffect(() => {
    if (!isBusy) tell();
  }, [isBusy, isError]);
  if (isBusy) {
    return (
      <LiveView role="status" style={styles.answer}>
        <AppSpinner size={80} variant="BlueBase" />
        <AppText look="note" strong textAlign="center">
          {strings.checkingInsurancePolicy}
        </AppText>
      </LiveView>
    );
  }
  if (isError) {
    return (
      <LiveView {...hiddenFromRecordings} role="alert" style={styles.answer}>
        <AppIcon icon={failureIcon} size={108} />
        <AppText look="body" textAlign="center">
          {coverProblem(error)}
        </AppText>
      </LiveView>
    );
  }
  return (
    <SuccessNews
      title={strings.congratulations}
      text={strings.insuranceCoversSessions}
      look="subject"
      size={height(180)}
      style={styles.answer}
    />
  );
}

const styles = StyleSheet.create({
  answer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.edge,
    paddingHorizontal: across.far,
  },
});
