/*
 * Lets a patient confirm the declaration and the rights with ticks instead of a signature. The
 * first sheet holds the ticks and the button; two more sheets beside it show the documents, and
 * the buttons on the cards open them through callbacks. Confirming sends two acknowledgements at
 * once and closes the first sheet when both have succeeded. A failure opens the problem window and
 * leaves that sheet as it is. Reading a document changes no tick.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePaymentContext } from '@/checkout/payment-context';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useServerMutation } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { approvalSvgIcon } from '@/ui-kit/icons/files';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useSaveProblem } from '../answers/use-save-problem';
import { BeneficiaryRightsModal } from './BeneficiaryRightsModal';
import { acknowledge } from './record-approval';
import { UserApprovalDocument } from './UserApprovalDocument';

/**
 * Fills callbacks that have to be given where nothing should happen.
 */
const stay = () => {};
const nothing = { nameInput: '', relativeInput: '', phoneInput: '' };
/**
 * Makes UserApprovalDocument something to read: were a field shown, it would stay empty whatever
 * is typed, since the setters drop the text.
 */
const toRead = { ...nothing, setNameInput: stay, setRelativeInput: stay, setPhoneInput: stay };

/** For patients who have signed the declaration, but not yet accepted the rights: nothing is signed twice. */
export function EndorsementSheet({ show, onClose }: { show: boolean; onClose: () => void }) {
  // Each document has a sheet state of its own, apart from show, so closing a document leaves the
  // approvals open below. The buttons call open without the press event, because a sheet's open
  // can take a value and would be handed the event as one.
  const declaration = useSheet();
  const rights = useSheet();
  return (
    <>
      <Sheet state={{ show, onClose }} title={strings.generalApproval}>
        <GeneralEndorsementModal
          barIndex={3}
          onFirstBtnPress={() => declaration.open()}
          onSecondBtnPress={() => rights.open()}
          onClose={onClose}
        />
      </Sheet>
      <Sheet
        state={{ ...declaration, onClose: () => declaration.close() }}
        title={strings.theGeneralApproval}
      >
        <UserApprovalDocument approvedUserType="RELATIVE" {...toRead} />
      </Sheet>
      <BeneficiaryRightsModal show={rights.show} toggleShow={() => rights.close()} onAccept={stay} />
    </>
  );
}

interface GeneralEndorsementModalProps {
  /** Opens the declaration. */
  onFirstBtnPress: () => void;
  /** Opens the rights and responsibilities. */
  onSecondBtnPress: () => void;
  /**
   * Called once both acknowledgements have succeeded.
   */
  onClose: () => void;
  /** How far the patient has come, of 3. */
  barIndex: number;
}

/** Both approvals with a tick each, where nothing has to be written. */
function GeneralEndorsementModal(props: GeneralEndorsementModalProps) {
  const { onFirstBtnPress, onSecondBtnPress, onClose, barIndex } = props;
  // Goes into both requests, so that they are about the same person.
  const { familyMember } = usePaymentContext();
  // Both ticks are set at the start, so ok can be pressed at once. Taking away either one disables
  // it.
  const [isGeneral, setIsGeneral] = useState(true);
  const [isRights, setIsRights] = useState(true);
  const problem = useSaveProblem();
  // Each approval has a mutation of its own, so each card can show a spinner for just its own
  // request.
  const general = useServerMutation({
    mutationFn: () => acknowledge({ hasGeneralApprovalAck: true }, familyMember),
  });
  const rights = useServerMutation({
    mutationFn: () => acknowledge({ hasRightsApprovalAck: true }, familyMember),
  });
  // The requests run side by side. The first failure is the one that is told; the other request
  // isn't called back by it, and pressing ok again sends both. As onClose and problem.tell are the
  // two arguments of one then, an error inside onClose isn't told as a failed save.
  const confirm = () =>
    void Promise.all([general.mutateAsync(), rights.mutateAsync()]).then(onClose, problem.tell);
  // The line is filled by a share of 1: EndorsementSheet gives 3, and 3 / 3 = 1 is a full line,
  // while 1 would fill a third.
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

interface GeneralApprovalSectionProps {
  sectionTitle: string;
  sectionDescription: string;
  sectionButtonTxt: string;
  /** Opens the document. */
  BtnAction: () => void;
  isChecked: boolean;
  /**
   * Has to turn isChecked around in the parent, as the card doesn't remember the tick.
   */
  onClick: () => void;
  loading: boolean;
}

/** A document that is agreed to with a tick. */
function GeneralApprovalSection(props: GeneralApprovalSectionProps) {
  const { sectionTitle, sectionDescription, sectionButtonTxt, BtnAction, isChecked, onClick, loading } =
    props;
  // A spinner takes the place of the box while loading, so the tick can't change during a request.
  // The title lies outside the Touchable, which is why the box needs a label of its own. With
  // hitSlop, the box of 20 can be hit on 20 + 2 × 12 = 44.
  return (
    <VariantView variant="Gray02" style={styles.card}>
      <Row alignItems="center" style={styles.title}>
        <AppIcon icon={approvalSvgIcon} size={24} />
        <AppText look="text" strong style={styles.name}>
          {sectionTitle}
        </AppText>
        {loading ? (
          <AppSpinner size={20} />
        ) : (
          <Touchable
            accessibilityRole="checkbox"
            aria-checked={isChecked}
            aria-label={sectionTitle}
            hitSlop={12}
            onPress={onClick}
          >
            <CheckBox isChecked={isChecked} size={20} />
          </Touchable>
        )}
      </Row>
      <AppText look="text" variant="GrayBase">
        {sectionDescription}
      </AppText>
      <View>
        <ActionButton kind="secondary" btnText={sectionButtonTxt} onPress={BtnAction} />
      </View>
    </VariantView>
  );
}

/**
 * The title takes the room between icon and box, so a long one wraps and the box stays at the
 * edge.
 */
const styles = StyleSheet.create({
  page: { gap: down.edge, paddingBottom: down.edge },
  card: { gap: down.near, padding: across.edge, borderRadius: corner.box },
  title: { gap: across.close },
  name: { flex: 1 },
});
