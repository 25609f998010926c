import { ScrollView, StyleSheet, View } from 'react-native';
import { locked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import {
  useRemoveScreen,
  useReplaceThis,
  useRootNavigation,
  useRouteParams,
} from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useUpdateInsurancePolicy } from '@/server/insurance';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { PolicyHolderForm, usePolicyHolder } from './PolicyHolderForm';

/** Has the insurer look at a linked policy again, with what the patient says of themselves now. */
export default function EligibilityScreen() {
  const { insuranceId = '', maritalStatus, job } = useRouteParams<'eligibility-screen'>();
  const { holder, change, isComplete } = usePolicyHolder({ maritalStatus, occupation: job });
  const { mutateAsync, isLoading } = useUpdateInsurancePolicy(insuranceId);
  const problem = useSheet();
  const showPolicies = useShowPolicies();
  const paddingBottom = down.apart + useOngoingAppointmentHeight();

  const onUpdatePolicy = () =>
    void locked(`policy ${insuranceId}`, () => mutateAsync(holder).then(showPolicies, () => problem.open()));
  return (
    <AppScreenContainer>
      <AppStatusBar barStyle="dark-content" />
      <AppHeader title={strings.supportedHalvio2} hideBorder />
      <ScrollView contentContainerStyle={[styles.contents, { paddingBottom }]}>
        <AppText look="text" variant="Black02">
          {strings.checkCoverAgain}
        </AppText>
        <PolicyHolderForm holder={holder} change={change} />
      </ScrollView>
      <View style={styles.footer}>
        <ActionButton
          btnText={strings.verifyNow}
          enabled={isComplete}
          isLoading={isLoading}
          onPress={onUpdatePolicy}
        />
      </View>
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </AppScreenContainer>
  );
}

/** Goes back to the policies below, or puts them in the place of this screen, also when a call lies above it by then. */
function useShowPolicies() {
  const navigation = useRootNavigation();
  const remove = useRemoveScreen();
  const replace = useReplaceThis();
  return () => {
    const isBelow = navigation.getState().routes.some(({ name }) => name === 'insurance-list-screen');
    if (isBelow) remove();
    else replace('insurance-list-screen', undefined);
  };
}

const styles = StyleSheet.create({
  contents: { ...phoneWidth, gap: down.apart, paddingHorizontal: across.edge },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
