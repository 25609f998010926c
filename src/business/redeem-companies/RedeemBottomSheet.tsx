import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { SuccessValidation } from '../verification';
import { BottomSheetNotice } from './BottomSheetNotice';
import {
  CompanyValidationEmailCodeHOC,
  CompanyValidationEmailHOC,
  CompanyValidationHOC,
  CompanyValidationSelectMethodHOC,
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

const [NOTICE, METHOD, EMAIL, EMAIL_CODE, COMPANY_CODE, SUCCESS] = [0, 1, 2, 3, 4, 5];

/** The patient has gone to read the mail in another app, and the phone may end this one meanwhile. */
const KEPT = 'company-verification';
type Kept = { companyId: string; email: string };

const nothingChosen: CompanySelection = { id: '', name: '' };

/** Lets a patient prove that they belong to a company, and then leads to its specialists. */
export function RedeemBottomSheet(props: RedeemBottomSheetProps) {
  const { isOpenModal, currentCompany = nothingChosen, onClose } = props;
  const { id: companyId, supportVerificationCodesRequests: hasEmail } = currentCompany;
  const afterNotice = hasEmail ? METHOD : COMPANY_CODE;
  const [{ step, email, ...page }, setPage] = useState({
    opening: 0,
    companyId: '',
    step: NOTICE,
    email: '',
  });
  const [verifyType, setVerifyType] = useState<VerifyType>('');
  const [left, setLeft] = useState(() => leftUnsaved<Kept>(KEPT));

  const [opened, setOpened] = useState<CompanySelection>();
  if (isOpenModal && opened !== currentCompany) {
    setOpened(currentCompany);
    setLeft(undefined);
    const opening = page.opening + 1;
    if (left?.companyId === companyId) setPage({ opening, ...left, step: EMAIL_CODE });
    // Whoever has read the notice once needn't do so again.
    else setPage({ opening, companyId, email, step: step === NOTICE ? NOTICE : afterNotice });
  }
  if (!isOpenModal && opened) setOpened(undefined);
  const mailed = isOpenModal && step === EMAIL_CODE ? { companyId: page.companyId, email } : left;
  useUnsaved(KEPT, mailed);

  /**
   * A reply may come when the patient is looking at another company, which it says nothing of, or when they have closed
   * the sheet meanwhile, opened it again and gone further.
   */
  const setStep = (next: number) =>
    setPage((last) =>
      last.companyId !== companyId || (next !== NOTICE && next < last.step) ? last : { ...last, step: next },
    );
  const setCurrentEmail = (address: string) =>
    setPage((last) => (last.companyId === companyId ? { ...last, email: address } : last));

  const place = useRef<View>(null);
  useEffect(() => {
    // The button that led here has gone, and the focus with it. Pages with a field take it themselves.
    if (step === METHOD || step === SUCCESS) focusWithin(place.current);
  }, [step]);

  const steps = { setStep, currentCompany };
  const contents = () => {
    switch (step) {
      case NOTICE:
        return <BottomSheetNotice />;
      case METHOD:
        return <CompanyValidationSelectMethodHOC {...{ verifyType, setVerifyType }} />;
      case EMAIL:
        return <CompanyValidationEmailHOC {...steps} setCurrentEmail={setCurrentEmail} />;
      case EMAIL_CODE:
        return <CompanyValidationEmailCodeHOC {...steps} currentEmail={email} />;
      case COMPANY_CODE:
        return <CompanyValidationHOC {...steps} />;
      default:
        return <SuccessValidation {...{ currentCompany, onClose }} />;
    }
  };
  const goOn = () => {
    if (step === NOTICE) setStep(afterNotice);
    else setStep(verifyType === VerifyTypes.EMAIL ? EMAIL : COMPANY_CODE);
  };
  return (
    <Sheet
      state={{ show: isOpenModal, onClose }}
      title={strings.verifyCompanyCode}
      hidesTitle={step !== METHOD}
      isTall={step !== METHOD}
      action={
        step === NOTICE || step === METHOD ? (
          <ActionButton
            btnText={strings.continue}
            enabled={step === NOTICE || verifyType !== ''}
            onPress={goOn}
          />
        ) : null
      }
    >
      {/* A sheet that was still on its way out would keep what was typed for another company. */}
      <View key={page.opening} ref={place} style={step === METHOD ? null : { flex: 1 }}>
        {contents()}
      </View>
    </Sheet>
  );
}
