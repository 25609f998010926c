import { Fragment, useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useIsFieldAlone } from '@/sign-in/pager/use-is-low';
import { userSvg } from '@/ui-kit/icons/people';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { PageRow } from '@/ui-kit/pages/PageRow';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type BirthDate } from './birth-date-parts';
import { BirthDateWheels, ChosenBirthDate } from './BirthDateWheels';
import { validateFullName, type VerificationMode, verifyIdNumber as isIdNumber } from './checks';
import { ContinueButton } from './ContinueButton';
import { EnterIDNumber } from './EnterIDNumber';
import { IdentityField, useShake } from './IdentityField';
import { Step } from './IdentitySheet';
import { useIdentityForm } from './use-identity-form';
import { VerificationSuccess } from './VerificationSuccess';
import { failureText } from './verify-id-api';

/** Verifies the identity. `verifyIdApi` does this. */
export type VerifyIdentity = (
  isYaqeenVerified: boolean,
  birthDate: BirthDate,
  idNumber: string,
  fullName: string,
) => Promise<void>;

const STEPS = { who: 0, name: 1, number: 2, birthDate: 3, result: 4 } as const;

/**
 * The step of the identity check, and what was entered. The host of `IdentitySteps` holds it, since its
 * header names the step, and since the entries have to survive the closing of the sheet.
 */
export function useIdentitySteps() {
  const form = useIdentityForm();
  const [page, setPage] = useState<number>(STEPS.who);
  const [error, setError] = useState<string>();
  return {
    ...form,
    page,
    setPage,
    error,
    setError,
    isAtEnd: page === STEPS.result,
    beginAnew() {
      setPage(STEPS.who);
      setError(undefined);
    },
  };
}

type Steps = ReturnType<typeof useIdentitySteps>;

interface IdentityStepsProps {
  steps: Steps;
  verifyIdNumber: VerifyIdentity;
  /** Called when the patient goes on after a success. */
  onDone: () => void;
}

/**
 * The identity check: who is verified, the name, the number, the birth date and the result, with the button
 * below. It fills a sheet that has a `ModalHeader`.
 */
export function IdentitySteps({ steps, verifyIdNumber, onDone }: IdentityStepsProps) {
  const { page, error } = steps;
  const [isSending, setIsSending] = useState(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const send: VerifyIdentity = async (...identity) => {
    setIsSending(true);
    const failure = await verifyIdNumber(...identity).then(() => undefined, failureText);
    // If the sheet was closed meanwhile, it opens at its first step again.
    if (!isOpen.current) return;
    setIsSending(false);
    steps.setError(failure);
    steps.setPage(STEPS.result);
  };
  return (
    <>
      <PageRow index={page}>
        <Step at={STEPS.who} page={page}>
          <NationalityVerification {...steps} />
        </Step>
        <Step scrolls at={STEPS.name} page={page}>
          <EnterName {...steps} />
        </Step>
        <Step scrolls at={STEPS.number} page={page}>
          <EnterIDNumber {...steps} />
        </Step>
        <Step at={STEPS.birthDate} page={page}>
          <EnterBirthdate {...steps} isLocked={isSending} />
        </Step>
        <Step at={STEPS.result} page={page}>
          {/* Only drawn when it is reached, or its animation would be over by then. */}
          {steps.isAtEnd ? (
            <VerificationSuccess
              error={error}
              buttonLabel={error ? strings.tryAgain : strings.done2}
              onPress={error ? steps.beginAnew : onDone}
            />
          ) : null}
        </Step>
      </PageRow>
      <ModalFooter steps={steps} isSending={isSending} onSend={send} />
    </>
  );
}

interface NationalityVerificationProps {
  isVerificationMode: VerificationMode;
  setVerificationMode: (mode: VerificationMode) => void;
}

/** Asks who is verified. A second press on the chosen answer takes it back. */
function NationalityVerification(props: NationalityVerificationProps) {
  const { isVerificationMode: mode, setVerificationMode } = props;
  const options = [
    { value: 'isSaudi', label: strings.saudi, explanation: strings.iAmSaudiMessage },
    { value: 'inSaudi', label: strings.inSaudi, explanation: strings.iAmNotSaudiMessage },
    { value: 'none', label: strings.notSaudi, explanation: strings.iAmNotSaudiMessage },
  ] as const;
  return (
    <ScrollView contentContainerStyle={styles.who}>
      <View accessibilityRole="radiogroup" aria-label={strings.verifyNationalId2}>
        {options.map(({ value, label, explanation }, index) => (
          <Fragment key={value}>
            {index ? <RowSeparator marginValue={8} /> : null}
            <RadioRow
              label={label}
              explanation={explanation}
              isChosen={mode === value}
              onPress={() => setVerificationMode(mode === value ? null : value)}
            />
          </Fragment>
        ))}
      </View>
      <AppText look="text" variant="GrayBase" style={styles.note}>
        {strings.nationalityVerificationNote}
      </AppText>
    </ScrollView>
  );
}

interface EnterNameProps {
  fullName: string;
  setFullName: (fullName: string) => void;
}

function EnterName({ fullName, setFullName }: EnterNameProps) {
  const { shake, style } = useShake();
  return (
    <View style={styles.name}>
      <IdentityField
        label={strings.fullName2}
        icon={userSvg}
        placeholder={strings.writeYourName}
        value={fullName}
        onChangeText={(text) => {
          if (!text || text.trim()) setFullName(text);
        }}
        onBlur={() => {
          if (!validateFullName(fullName)) shake();
        }}
      />
      <Animated.View style={style}>
        <AppText look="text" variant="GrayBase">
          {strings.mustHave4words}
        </AppText>
      </Animated.View>
    </View>
  );
}

interface EnterBirthdateProps {
  birthDate: BirthDate;
  setBirthDate: (birthDate: BirthDate) => void;
  birthDateChanged: boolean;
  setBirthDateChanged: (isChanged: boolean) => void;
  isLocked: boolean;
}

const EnterBirthdate = (props: EnterBirthdateProps) => (
  <ScrollView contentContainerStyle={styles.birthDate}>
    <BirthDateWheels {...props} heading={strings.setYourBirthDate} />
    <ChosenBirthDate {...props} />
  </ScrollView>
);

interface ModalFooterProps {
  steps: Steps;
  isSending: boolean;
  onSend: VerifyIdentity;
}

/** Leads through the steps. The last one sends what was entered. */
function ModalFooter({ steps, isSending, onSend }: ModalFooterProps) {
  const { page, setPage, isVerificationMode: mode, fullName, idNumber, birthDate, birthDateChanged } = steps;
  const isFieldAlone = useIsFieldAlone();
  if (steps.error || steps.isAtEnd) return <View style={styles.strip} />;
  if (isFieldAlone) return null;

  // The identity service has the names of citizens and residents, so they needn't type them.
  const isNameKnown = mode === 'isSaudi' || mode === 'inSaudi';
  const isComplete = [
    Boolean(mode),
    validateFullName(fullName),
    isIdNumber(mode, idNumber),
    birthDateChanged,
  ][page]!;
  const next = () => {
    vibrate();
    if (page === STEPS.number) Keyboard.dismiss();
    if (page === STEPS.birthDate) void onSend(isNameKnown, birthDate, idNumber, fullName);
    else setPage(page === STEPS.who && isNameKnown ? STEPS.number : page + 1);
  };
  const back = () => setPage(page === STEPS.number && isNameKnown ? STEPS.who : page - 1);
  return (
    <View>
      <ProgressLine progress={(page + 1) / STEPS.result} isActive={isComplete} />
      <Row alignItems="center" justifyContent="space-between" style={styles.footer}>
        {page > STEPS.who ? (
          <Touchable hitSlop={width(16)} disabled={isSending} onPress={back}>
            <AppText look="body" strong>
              {strings.back}
            </AppText>
          </Touchable>
        ) : (
          <View />
        )}
        <ContinueButton label={strings.continue} enabled={isComplete} isLoading={isSending} onPress={next} />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  who: { flexGrow: 1, justifyContent: 'space-between', paddingVertical: down.close },
  note: { paddingVertical: down.edge },
  name: { gap: down.near, paddingTop: down.far },
  birthDate: { paddingVertical: down.edge },
  strip: { height: height(91) },
  footer: { ...phoneWidth, padding: across.edge },
});
