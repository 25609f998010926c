import { StyleSheet, View } from 'react-native';
import { usePatient } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { updateStoredPatient, useSetEmailSubscribtion } from '@/server/patient';
import { SwitchRow } from '@/ui-kit/inputs/SwitchRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** Whether the patient gets the service's news by e-mail. */
export function EmailSubSection() {
  const patient = usePatient();
  const problem = useSheet();
  const { mutateAsync, variables, isPending } = useSetEmailSubscribtion();
  const stored = Boolean(patient?.joinedMaiList);
  const change = (subscribe: boolean) =>
    // The reply counts also for a patient who has left the page meanwhile.
    void mutateAsync(subscribe).then(
      () => updateStoredPatient(patient!.id, { joinedMaiList: subscribe }),
      () => problem.open(),
    );
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" look="text" variant="Black02">
        {strings.settings}
      </AppText>
      <SwitchRow
        label={strings.emailSubscription}
        hint={strings.emailSubscriptionDescription}
        isOn={isPending ? Boolean(variables) : stored}
        isDisabled={isPending}
        onToggle={change}
      />
      <ErrorWindow state={problem} message={strings.subscribtionFailed} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: down.near, marginTop: down.far, padding: across.edge },
});
