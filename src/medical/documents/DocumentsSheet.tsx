import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useTakesLong } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { type DispensingOrder, type DocumentLanguage } from '@/server/medical';
import { useIsUnder18, useOwnIdentity } from '@/shared/own-identity';
import { verifyIdApi, type VerifyIdentity } from '@/sign-in';
import { IdentitySteps, identityStepTitle, useIdentitySteps } from '@/sign-in/identity';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { type AppointmentDetailsVerifyIdProps, type SheetDocument } from './AppointmentDetailsVerifyId';
import { AppointmentPage, HalvioPlusPage, MedicalReportRequestPage, PrescriptionPage } from './DocumentPages';
import { GettingMethodPage } from './GettingMethodPage';
import { SelectNameLang } from './SelectNameLang';

interface DocumentsSheetProps extends Omit<AppointmentDetailsVerifyIdProps, 'state'> {
  state: SheetState;
  document: SheetDocument;
  onOrderFound: (order: DispensingOrder | null) => void;
}

/**
 * How long the patient's sealed record may take to open, in milliseconds. Then they can say again who they
 * are.
 */
const PATIENCE = 8000;

/** The server prints a birth date only in this form. */
const isPrintable = (birthDate: string) => /^\d+(\/\d+)*$/.test(birthDate);

/** What the sheet shows. */
interface Stage {
  title?: string;
  onBack?: () => void;
  /** The contents are a sentence or two buttons. */
  isLow?: boolean;
  action?: ReactNode;
  contents: ReactNode;
}

/** One opening of the sheet: everything that was chosen in it goes when it closes. */
export default function DocumentsSheet(props: DocumentsSheetProps) {
  const { state, document, closeToDownload, onOrderFound } = props;
  const identity = useOwnIdentity();
  const isUnder18 = useIsUnder18();
  const isUnreadable = useTakesLong(PATIENCE, !identity);
  const steps = useIdentitySteps();
  const [isExplained, setIsExplained] = useState(false);
  /** The English name is missing, which only the identity service knows. */
  const [isNameWanted, setIsNameWanted] = useState(false);
  const [isVerified, setIsVerified] = useState(false);
  const [isPrescriptionSelected, setIsPrescriptionSelected] = useState(false);
  const [selectedLang, setSelectedLang] = useState<DocumentLanguage>();

  const next = useRef<() => void>(undefined);
  const close = (afterwards?: () => void) => {
    next.current = afterwards;
    state.onClose();
  };
  const onCloseAnimationFinished = () => {
    state.onCloseAnimationFinished?.();
    next.current?.();
  };

  const selectLanguage = (language: DocumentLanguage) => {
    setSelectedLang(language);
    setIsNameWanted(language === 'en' && !identity?.fullNameEn);
  };
  const verify: VerifyIdentity = async (...entered) => {
    await verifyIdApi(...entered);
    // Some have no English name there either. The document comes all the same, and nobody is asked twice.
    setIsVerified(true);
  };

  const stage = (): Stage => {
    if ('appointment' in document) {
      const isReady = identity ?? isUnreadable;
      return { contents: isReady ? <AppointmentPage appointment={document.appointment} /> : <AppLoading /> };
    }
    if (isUnder18) {
      return {
        isLow: true,
        action: <ActionButton btnText={strings.ok} onPress={() => close()} />,
        contents: <SheetMessage>{strings.isLessThan18ForPrescreption}</SheetMessage>,
      };
    }
    if (!identity && !isUnreadable) return { contents: <AppLoading /> };

    const isInvoice = 'halvioPlusId' in document;
    const isOnRecord = Boolean(identity?.nationalId) && isPrintable(identity?.date_of_birth ?? '');
    const isUnknown = !identity || (!isInvoice && !isOnRecord);
    if (isUnknown && !isExplained) {
      return {
        isLow: true,
        action: (
          <ButtonPair
            first={{ btnText: strings.notNow, onPress: () => close() }}
            second={{ kind: 'main', btnText: strings.verify, onPress: () => setIsExplained(true) }}
          />
        ),
        contents: <SheetMessage>{strings.checkIdentityMessage}</SheetMessage>,
      };
    }
    if (isUnknown || (isNameWanted && !isVerified)) {
      return {
        title: identityStepTitle(steps),
        contents: <IdentitySteps steps={steps} verifyIdNumber={verify} onDone={() => close()} />,
      };
    }
    if (isInvoice) {
      return {
        title: strings.halvioPlusSubscription,
        contents: <HalvioPlusPage halvioPlusId={document.halvioPlusId} />,
      };
    }

    const closeFirst = closeToDownload ? close : undefined;
    if ('medicalReport' in document) {
      const { medicalReport } = document;
      return {
        title: strings.medicalReport,
        contents: (
          <MedicalReportRequestPage medicalReport={medicalReport} selectedLang="en" onClose={closeFirst} />
        ),
      };
    }
    const { _id, hasDispensingOrderRequest } = document.prescription;
    if (selectedLang) {
      return {
        title: strings.medicalPrescription,
        contents: <PrescriptionPage prescription={_id} selectedLang={selectedLang} onClose={closeFirst} />,
      };
    }
    if (hasDispensingOrderRequest) {
      return { isLow: true, contents: <SelectNameLang onSelect={selectLanguage} /> };
    }
    return {
      onBack: isPrescriptionSelected ? () => setIsPrescriptionSelected(false) : undefined,
      contents: (
        <GettingMethodPage
          prescription={_id}
          isPrescriptionSelected={isPrescriptionSelected}
          setIsPrescriptionSelected={setIsPrescriptionSelected}
          onSelectLanguage={selectLanguage}
          onOrderFound={onOrderFound}
          onClose={close}
        />
      ),
    };
  };

  const { title, onBack, isLow = false, action, contents } = stage();
  return (
    <Sheet
      state={{ ...state, onCloseAnimationFinished }}
      title={title ?? strings.document}
      hidesTitle={!title}
      onBack={onBack}
      isTall={!isLow}
      action={action}
      animatedValue={props.animatedValue}
    >
      <View {...hiddenFromRecordings} style={isLow ? undefined : styles.page}>
        {contents}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
