/*
 * Collects a signed declaration in a tall sheet: who signs, the names, the document with its
 * fields, and the acceptance of the rights. What is typed is kept apart from what is known, and
 * both are laid together for each drawing; the same result is shown and sent. Signing records the
 * rights first and the declaration second, then closes the sheet. On a failure the sheet stays and
 * the problem window says why. The rights can be read in a second sheet, where accepting sets the
 * tick in this one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type GeneralApproval } from '@/server/patient';
import { useServerMutation } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { RadioMark } from '@/ui-kit/inputs/RadioRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useSaveProblem } from '../answers/use-save-problem';
import { BeneficiaryRightsModal } from './BeneficiaryRightsModal';
import { type ApprovedUserType } from './declarations';
import { approvalRequest, type ApprovalTexts } from './record-approval';
import { TextInputSign, UserApprovalDocument } from './UserApprovalDocument';

interface GeneralApprovalConfirmModalProps {
  show: boolean;
  toggleShow: () => void;
  /** Stores the declaration. The sheet stays open until that has worked. */
  onAccept: (declaration: GeneralApproval) => Promise<void>;
  /** Records that the rights and responsibilities are accepted. */
  _onClickRightsAndResponsibilities?: () => Promise<void>;
  /** Who holds the phone. */
  userName?: string;
  /** The family member who is treated; missing when that is the user. */
  memberName?: string;
}

/** The consent to treatment: to read, to fill in and to sign. What was written stays as long as its host. */
export function GeneralApprovalConfirmModal(props: GeneralApprovalConfirmModalProps) {
  // A missing userName becomes '', so the name can be shown and trimmed. memberName stays
  // undefined, since its absence says that the user is the patient.
  const { show, toggleShow, onAccept, _onClickRightsAndResponsibilities, userName = '', memberName } = props;
  // memberName sets the choice on the first drawing alone. If it changes later, the chosen type
  // stays.
  const [type, setType] = useState<ApprovedUserType>(memberName ? 'RELATIVE' : 'BENEFICIARY');
  // Holds just the fields that were typed in. A missing field still takes the known name, while ''
  // means that the name was cleared and has to stay empty.
  const [written, setWritten] = useState<Partial<ApprovalTexts>>({});
  const [isAccepted, setIsAccepted] = useState(false);
  const rights = useSheet();
  const problem = useSaveProblem();
  const { scroller, contents } = useFieldInSight();

  const isPatient = type === 'BENEFICIARY';
  const patientName = memberName ?? userName;
  // For the user 'Mother' and the member 'Son', RELATIVE gives 'Mother' as signer and 'Son' as
  // patient. Changing to BENEFICIARY gives 'Son' as signer and empties the relation and the
  // patient's name, which that type doesn't ask for. Without a member, a RELATIVE has to write
  // their own name, and the user is the patient. Typed text isn't lost by changing the type: it
  // waits in written and comes back with the fields.
  const texts: ApprovalTexts = {
    emergencyRelativeName: '',
    emergencyRelativeType: '',
    emergencyPhone: '',
    ...written,
    // Names that are known are filled in already.
    responsibleName: written.responsibleName ?? (isPatient ? patientName : memberName ? userName : ''),
    responsibleRelation: isPatient ? '' : (written.responsibleRelation ?? ''),
    realPatientName: isPatient ? '' : (written.realPatientName ?? patientName),
  };
  // Gives the setter for one field. It builds on the state before it, so two fields that change
  // ahead of the next drawing are both kept.
  const write = (field: keyof ApprovalTexts) => (text: string) =>
    setWritten((before) => ({ ...before, [field]: text }));

  // The order matters: if recording the rights fails, the declaration isn't sent. If the
  // declaration fails, the rights have gone through already, and signing again repeats both steps.
  // A host that gives no callback for the rights skips the first step.
  const signing = useServerMutation({
    mutationFn: async () => {
      await _onClickRightsAndResponsibilities?.();
      await onAccept(approvalRequest(type, texts));
    },
  });
  // The sheet closes on success alone, so after a failure everything that was written is still
  // there to send again.
  const sign = () =>
    signing.mutate(undefined, {
      onSuccess: toggleShow,
      onError: problem.tell,
    });

  // The radio buttons appear in this order.
  const types: [ApprovedUserType, string][] = [
    ['BENEFICIARY', strings.patientSigns],
    ['RELATIVE', strings.relativeSigns],
    ['GUARDIAN', strings.guardianSigns],
  ];
  // Signing needs the tick and a signer's name that isn't blank: '  ' is trimmed to '' and keeps
  // the button disabled. The name is taken from texts, so a known name that was filled in is
  // enough.
  const action = (
    <View style={styles.action}>
      <Row alignItems="center" style={styles.rights}>
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={isAccepted}
          activeOpacity={0.7}
          onPress={() => setIsAccepted(!isAccepted)}
          style={styles.accept}
        >
          <Row alignItems="center" style={styles.choice}>
            <CheckBox isChecked={isAccepted} size={24} />
            <AppText look="text" style={styles.label}>
              {strings.acceptRights}
            </AppText>
          </Row>
        </Touchable>
        <Touchable accessibilityRole="button" activeOpacity={0.7} onPress={() => rights.open()}>
          <AppText look="text" strong variant="BlueBase">
            {strings.readRights}
          </AppText>
        </Touchable>
      </Row>
      <ActionButton
        btnText={strings.signApproval}
        enabled={isAccepted && Boolean(texts.responsibleName.trim())}
        onPress={sign}
      />
    </View>
  );
  // Accepting in the rights sheet sets the tick instead of turning it around, so a tick that was
  // there already stays. That sheet and the problem window lie beside the main sheet, not in its
  // scrolling part. With keyboardShouldPersistTaps, a tap on a radio button works at once while
  // the keyboard is open, instead of just closing it.
  return (
    <>
      <Sheet
        isTall
        state={{ show, onClose: toggleShow }}
        title={strings.generalApproval}
        isBusy={signing.isLoading}
        action={action}
      >
        <ScrollView
          ref={scroller as never}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        >
          <View ref={contents} {...hiddenFromRecordings} style={styles.page}>
            {memberName ? (
              <AppText look="subject">
                {strings.formatString(strings.approvalFor, { name: memberName })}
              </AppText>
            ) : null}
            <View accessibilityRole="radiogroup" aria-label={strings.whoSigns}>
              <AppText look="text" strong>
                {strings.whoSigns}
              </AppText>
              {types.map(([value, label]) => (
                <Touchable
                  key={value}
                  accessibilityRole="radio"
                  aria-checked={type === value}
                  activeOpacity={0.7}
                  onPress={() => setType(value)}
                >
                  <Row alignItems="center" style={styles.choice}>
                    <AppText look="text" style={styles.label}>
                      {label}
                    </AppText>
                    <RadioMark isChosen={type === value} size={20} />
                  </Row>
                </Touchable>
              ))}
            </View>
            <View>
              <TextInputSign
                textInputTitle={strings.signerName}
                textValue={texts.responsibleName}
                setTextValue={write('responsibleName')}
              />
              {isPatient ? null : (
                <>
                  <TextInputSign
                    textInputTitle={strings.signerRelation}
                    textValue={texts.responsibleRelation}
                    setTextValue={write('responsibleRelation')}
                  />
                  <TextInputSign
                    textInputTitle={strings.treatedName}
                    textValue={texts.realPatientName}
                    setTextValue={write('realPatientName')}
                  />
                </>
              )}
            </View>
            <UserApprovalDocument
              approvedUserType={type}
              nameInput={texts.emergencyRelativeName}
              setNameInput={write('emergencyRelativeName')}
              relativeInput={texts.emergencyRelativeType}
              setRelativeInput={write('emergencyRelativeType')}
              phoneInput={texts.emergencyPhone}
              setPhoneInput={write('emergencyPhone')}
            />
          </View>
        </ScrollView>
        <RowSeparator noMargin />
      </Sheet>
      <BeneficiaryRightsModal
        show={rights.show}
        toggleShow={rights.onClose}
        onAccept={() => setIsAccepted(true)}
      />
      {problem.window}
    </>
  );
}

/**
 * Labels may shrink and grow, so long ones wrap within the row and the marks stay at its edge.
 * minHeight keeps a choice with a short label tall enough to hit.
 */
const styles = StyleSheet.create({
  page: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  choice: { minHeight: TOUCH, gap: across.near },
  label: { flexShrink: 1, flexGrow: 1 },
  action: { gap: down.close },
  rights: { gap: across.near },
  accept: { flex: 1 },
});
