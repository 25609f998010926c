import { Image } from 'expo-image';
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { IdentitySheet, Step } from '@/sign-in/identity/IdentitySheet';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { PageRow } from '@/ui-kit/pages/PageRow';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useIsFieldAlone, useIsLow } from '../pager/use-is-low';
import { BirthDateWheels } from './BirthDateWheels';
import { editIdNumber, verifyIdNumber } from './checks';
import { ContinueButton } from './ContinueButton';
import { IdentityField } from './IdentityField';
import { useIdentityForm } from './use-identity-form';
import { VerificationSuccess } from './VerificationSuccess';
import { failureText, verifyIdApi } from './verify-id-api';

interface VerifyIdModalV2Props {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  /** Called after `onClose` when the patient goes on from a success. */
  onComplete?: () => void;
  /** Receives how far the sheet is open. */
  translateYModal?: SharedValue<number>;
}

/** Verifies a citizen's or a resident's identity with one form. Open as long as its host draws it. */
export function VerifyIdModalV2({ onComplete, ...sheet }: VerifyIdModalV2Props) {
  const { onClose } = sheet;
  const [page, setPage] = useState(0);
  const [error, setError] = useState<string>();
  return (
    <SheetWindow onRequestClose={onClose}>
      <IdentitySheet
        {...sheet}
        header={<ModalHeader title={strings.personalVerification} onClose={onClose} />}
      >
        <PageRow index={page}>
          <Step at={0} page={page}>
            <FormPage onClose={onClose} setPage={setPage} setError={setError} />
          </Step>
          <Step at={1} page={page}>
            {page === 1 ? (
              <ResultPage error={error} setPage={setPage} onClose={onClose} onComplete={onComplete} />
            ) : null}
          </Step>
        </PageRow>
      </IdentitySheet>
    </SheetWindow>
  );
}

interface ResultPageProps {
  error?: string;
  setPage: (page: number) => void;
  onClose: () => void;
  onComplete?: () => void;
}

function ResultPage({ error, setPage, onClose, onComplete }: ResultPageProps) {
  const goOn = () => {
    onClose();
    onComplete?.();
  };
  return (
    <VerificationSuccess
      error={error}
      message={strings.personalInformationVerified}
      buttonLabel={error ? strings.tryAgain : strings.continue}
      onPress={error ? () => setPage(0) : goOn}
    />
  );
}

interface FormPageProps {
  onClose: () => void;
  setPage: (page: number) => void;
  setError: (error: string | undefined) => void;
}

function FormPage({ onClose, setPage, setError }: FormPageProps) {
  const form = useIdentityForm();
  const { idNumber, birthDate } = form;
  const [hasConsented, setHasConsented] = useState(false);
  const isLow = useIsLow();
  const isFieldAlone = useIsFieldAlone();
  const [isSending, setIsSending] = useState(false);
  const isWoman = useAppSelector((state) => state.auth.user?.user.gender === 'female');

  const isNumber = verifyIdNumber('isSaudi', idNumber) || verifyIdNumber('inSaudi', idNumber);
  const send = async () => {
    vibrate();
    setError(undefined);
    setIsSending(true);
    try {
      await verifyIdApi(true, birthDate, idNumber, '');
    } catch (failure) {
      setError(failureText(failure));
    }
    setPage(1);
    setIsSending(false);
  };
  // In a low window the consent scrolls with the form.
  const consent = <Consent isGiven={hasConsented} onChange={setHasConsented} />;
  return (
    <View style={styles.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={styles.form}
      >
        <Image source={isWoman ? WOMAN : MAN} contentFit="contain" style={styles.card} />
        <NumberField idNumber={idNumber} setIdNumber={form.setIdNumber} />
        <BirthDateWheels
          {...form}
          heading={strings.DOB}
          isLocked={isSending}
          setBirthDateChanged={(isChanged) => {
            Keyboard.dismiss();
            form.setBirthDateChanged(isChanged);
          }}
        />
        {isLow ? consent : null}
      </ScrollView>
      {isFieldAlone ? null : (
        <VariantView borderVariant="Gray03" style={styles.border}>
          {isLow ? null : consent}
          <Row alignItems="center" justifyContent="space-between">
            <Touchable hitSlop={width(16)} onPress={onClose}>
              <AppText look="body" strong>
                {strings.back}
              </AppText>
            </Touchable>
            <ContinueButton
              label={strings.continue}
              enabled={isNumber && form.birthDateChanged && hasConsented}
              isLoading={isSending}
              onPress={send}
            />
          </Row>
        </VariantView>
      )}
    </View>
  );
}

const WOMAN = require('@/assets/female-id.png');
const MAN = require('@/assets/male-id.png');

interface NumberFieldProps {
  idNumber: string;
  setIdNumber: (idNumber: string) => void;
}

/** Asks for the number of a citizen or a resident. It says so if the first digit fits neither. */
function NumberField({ idNumber, setIdNumber }: NumberFieldProps) {
  const [inputError, setInputError] = useState('');
  const edit = (text: string) => {
    const edited = editIdNumber(text, '12');
    if (edited === 'full') return;
    setInputError(edited === 'wrong' ? strings.idNumberMessageV2 : '');
    if (edited !== 'wrong') setIdNumber(edited.digits);
  };
  return (
    <IdentityField
      label={strings.nationalIdentity}
      placeholder={strings.enterIdNumber}
      focusedPlaceholder={strings.example}
      keyboardType="number-pad"
      value={idNumber}
      onChangeText={edit}
      error={inputError}
    />
  );
}

interface ConsentProps {
  isGiven: boolean;
  onChange: (isGiven: boolean) => void;
}

function Consent({ isGiven, onChange }: ConsentProps) {
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isGiven}
      activeOpacity={0.7}
      onPress={() => onChange(!isGiven)}
    >
      <Row alignItems="center" style={styles.row}>
        <CheckBox isChecked={isGiven} size={24} />
        <AppText look="text" style={styles.text}>
          {strings.yaqeenPermissionMessage}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // As wide as the sheet, since the ring around the focused field needs the room.
  scroller: { marginHorizontal: -across.edge },
  form: { gap: down.edge, paddingVertical: down.edge, paddingHorizontal: across.edge },
  card: { width: '100%', aspectRatio: 191 / 110, borderRadius: corner.sheet },
  border: { borderTopWidth: 1, paddingVertical: down.edge, gap: down.near },
  row: { gap: across.near, minHeight: 44 },
  text: { flex: 1 },
});
