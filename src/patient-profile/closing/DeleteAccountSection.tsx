import { use } from 'react';
import { StyleSheet } from 'react-native';
import { report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { MoreContext } from '@/foundation/contexts';
import { TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

/** The quiet link to the end of an account. */
export function DeleteAccountSection({ toggleDeleteAccountModal }: { toggleDeleteAccountModal: () => void }) {
  const isStopped = use(MoreContext);
  const open = () => {
    if (isStopped?.() === true) return;
    report(patientProfileEvents.deletionOpened);
    toggleDeleteAccountModal();
  };
  return (
    <Touchable onPress={open} style={styles.link}>
      <AppText look="text" variant="GrayBase" textAlign="center">
        {strings.deactivateAcount}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ link: { minHeight: TOUCH, justifyContent: 'center' } });
