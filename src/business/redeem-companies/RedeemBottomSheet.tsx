import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { usePatient } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { A_DAY, leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type Progress, SuccessValidation, useProgress } from '../verification';
import { BottomSheetNotice } from './BottomSheetNotice';
import {
  CompanyValidationEmailCodeHOC,
  CompanyValidationEmailHOC,
  CompanyValidationHOC,
  CompanyValidationSelectMethodHOC,
  companySteps,
  type CompanyStep,
  type VerifyType,
  VerifyTypes,
} from './validation-steps';

/** What a list hands over of the company that was tapped. */
export type CompanySelection = {
  id: string;
  name: string;
  /** Its people may prove themselves by their work e-mail. */
  supportVerificationCodesRequests?: boolean;
};

interface RedeemBottomSheetProps {
  isOpenModal: boolean;
  /** A new record with each tap, also on the same company; nothing before the first one. */
  currentCompany: CompanySelection | undefined;
  onClose: () => void;
}

/** The patient has gone to read the mail in another app, and the phone may end this one meanwhile. */
const KEPT = 'company-verification';

const nothingChosen: CompanySelection = { id: '', name: '' };

/** Lets a patient prove that they belong to a company, and then leads to its specialists. */
export function RedeemBottomSheet(props: RedeemBottomSheetProps) {
  const { isOpenModal, currentCompany = nothingChosen, onClose } = props;
  const { id: companyId, supportVerificationCodesRequests: hasEmail } = currentCompany;
  const afterNotice = hasEmail ? 'method' : 'companyCode';
  const patient = usePatient();
  const isMember = patient?.halvioBusinessVerified && patient.company === companyId;
  const { progress, begin, setStep, setCurrentEmail } = useProgress(companyId, companySteps);
  const { step, currentEmail } = progress;
  const [verifyType, setVerifyType] = useState<VerifyType>('');
  const [left, setLeft] = useState(() => leftUnsaved<Progress<CompanyStep>>(KEPT, A_DAY));

  const [openings, setOpenings] = useState(0);
  const [opened, setOpened] = useState<CompanySelection>();
  if (isOpenModal && opened !== currentCompany) {
    setOpened(currentCompany);
    setOpenings(openings + 1);
    setLeft(undefined);
    // A code works only once, so a patient who is in already isn't asked for it again.
    if (isMember) begin('welcome');
    else if (left?.id === companyId) begin(left.step, left);
    // A patient who has read the notice once needn't do so again.
    else begin(step === 'notice' ? 'notice' : afterNotice);
  }
  if (!isOpenModal && opened) setOpened(undefined);
  useUnsaved(KEPT, isOpenModal && step === 'emailCode' ? progress : left);

  const place = useRef<View>(null);
  useEffect(() => {
    // The button that led here has gone, and the focus with it. Pages with a field take it themselves.
    if (step === 'method' || step === 'welcome') focusWithin(place.current);
  }, [step]);

  const steps = { setStep, currentCompany };
  const contents = () => {
    switch (step) {
      case 'notice':
        return <BottomSheetNotice />;
      case 'method':
        return <CompanyValidationSelectMethodHOC {...{ verifyType, setVerifyType }} />;
      case 'email':
        return <CompanyValidationEmailHOC {...steps} setCurrentEmail={setCurrentEmail} />;
      case 'emailCode':
        return <CompanyValidationEmailCodeHOC {...steps} currentEmail={currentEmail} />;
      case 'companyCode':
        return <CompanyValidationHOC {...steps} />;
      default:
        return <SuccessValidation {...{ currentCompany, onClose }} />;
    }
  };
  const goOn = () => {
    if (step === 'notice') setStep(afterNotice);
    else setStep(verifyType === VerifyTypes.EMAIL ? 'email' : 'companyCode');
  };
  return (
    <Sheet
      state={{ show: isOpenModal, onClose }}
      title={strings.verifyCompanyCode}
      hidesTitle={step !== 'method'}
      isTall={step !== 'method'}
      action={
        step === 'notice' || step === 'method' ? (
          <ActionButton
            btnText={strings.continue}
            enabled={step === 'notice' || verifyType !== ''}
            onPress={goOn}
          />
        ) : null
      }
    >
      {/* A sheet that was still sliding out would otherwise keep what was typed for another company. */}
      <View key={openings} ref={place} collapsable={false} style={step === 'method' ? null : { flex: 1 }}>
        {contents()}
      </View>
    </Sheet>
  );
}
