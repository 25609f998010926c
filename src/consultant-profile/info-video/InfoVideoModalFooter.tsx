import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { report } from '@/foundation/analytics';
import { profileEvents } from '@/foundation/analytics/events/consultant-profile';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type ConsultantProfile, consultantInCache, fetchConsultant } from '@/server/consultants';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface InfoVideoModalFooterProps {
  consultant: ConsultantProfile;
  /** Tells that the consultant couldn't be loaded. */
  setErrorModal: (show: boolean) => void;
  onCloseModal: () => void;
}

/** The sheet has slid out by then. */
const AFTER_SHEET = 900;

/** For a film that is shown away from the profile: the price, and the way there. */
export function InfoVideoModalFooter({ consultant, setErrorModal, onCloseModal }: InfoVideoModalFooterProps) {
  const { _id, cost, nearestIdleTime, typeId } = consultant;
  const { bottom } = useCustomInsets();
  const [isBusy, setIsBusy] = useState(false);

  const load = async () => {
    setIsBusy(true);
    try {
      await fetchConsultant(_id);
      report(consultantEvents.profileFetched);
      return true;
    } catch {
      setErrorModal(true);
      return false;
    } finally {
      setIsBusy(false);
    }
  };
  const goToProfile = async () => {
    report(profileEvents.openedFromVideo, { consultantId: _id, type: localText(typeId.name), price: cost });
    if (!consultantInCache(_id) && !(await load())) return;
    onCloseModal();
    setTimeout(() => navigate('consultant-profile', { id: _id, isBookAgain: true }), AFTER_SHEET);
  };
  return (
    <Row
      alignItems="center"
      justifyContent="space-between"
      borderVariant="Gray03"
      style={[styles.footer, { paddingBottom: bottom + down.near }]}
    >
      <AppText look="text" strong>{`${cost} ${strings.ryal} / 30 ${strings.min}`}</AppText>
      {nearestIdleTime ? (
        <ActionButton
          btnText={strings.BookNow}
          isLoading={isBusy}
          onPress={() => void goToProfile()}
          btnStyle={styles.button}
        />
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  footer: { gap: across.near, paddingHorizontal: across.edge, paddingTop: down.near, borderTopWidth: 1 },
  button: { width: width(183) },
});
