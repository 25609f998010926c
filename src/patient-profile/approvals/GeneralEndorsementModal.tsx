/*
 * Asks for two approvals by tick and sends both with one button. The ticks live here, while
 * opening the documents and closing are left to the host's callbacks. Each approval has its own
 * request, and the host is told to close when both have succeeded; otherwise the problem window
 * opens over the ticks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePaymentContext } from '@/foundation/contexts';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useServerMutation } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { GeneralApprovalSection } from './GeneralApprovalSection';
import { acknowledge } from './record-approval';
import { useSaveProblem } from '../use-save-problem';

interface GeneralEndorsementModalProps {
  /** Opens the declaration. */
  onFirstBtnPress: () => void;
  /** Opens the rights and responsibilities. */
  onSecondBtnPress: () => void;
  onClose: () => void;
  /** How far the patient has come, of 3. */
  barIndex: number;
}

/** Both approvals with a tick each, where nothing has to be written. */
export function GeneralEndorsementModal(props: GeneralEndorsementModalProps) {
  const { onFirstBtnPress, onSecondBtnPress, onClose, barIndex } = props;
  const { familyMember } = usePaymentContext();
  // Both begin ticked, so the button is ready at once and goes dead when either tick is taken
  // away.
  const [isGeneral, setIsGeneral] = useState(true);
  const [isRights, setIsRights] = useState(true);
  const problem = useSaveProblem();
  // Separate mutations let each card show its own progress, while the button waits for both.
  const general = useServerMutation({
    mutationFn: () => acknowledge({ hasGeneralApprovalAck: true }, familyMember),
  });
  const rights = useServerMutation({
    mutationFn: () => acknowledge({ hasRightsApprovalAck: true }, familyMember),
  });
  // Promise.all calls onClose after the second success, or problem.tell with the first failure. A
  // failure doesn't stop the other request, and the next press sends both again.
  const confirm = () =>
    void Promise.all([general.mutateAsync(), rights.mutateAsync()]).then(onClose, problem.tell);
  // barIndex counts steps of 3, so 2 gives 2 / 3 of the line and 3 the whole.
  return (
    <View style={styles.page}>
      <GeneralApprovalSection
        sectionTitle={strings.theGeneralApproval}
        sectionDescription={strings.GeneralApprovalDescription}
        sectionButtonTxt={strings.showFile}
        BtnAction={onFirstBtnPress}
        isChecked={isGeneral}
        onClick={() => setIsGeneral(!isGeneral)}
        loading={general.isLoading}
      />
      <GeneralApprovalSection
        sectionTitle={strings.RightsAndResponsibilities}
        sectionDescription={strings.RightsAndResponsibilitiesDescription}
        sectionButtonTxt={strings.watchFile}
        BtnAction={onSecondBtnPress}
        isChecked={isRights}
        onClick={() => setIsRights(!isRights)}
        loading={rights.isLoading}
      />
      <ProgressLine label={strings.generalApproval} progress={barIndex / 3} />
      <ActionButton
        btnText={strings.ok}
        enabled={isGeneral && isRights}
        isLoading={general.isLoading || rights.isLoading}
        onPress={confirm}
      />
      {problem.window}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: down.edge, paddingBottom: down.edge } });
