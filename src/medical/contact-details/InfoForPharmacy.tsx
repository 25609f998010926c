import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import isMobilePhone from 'validator/lib/isMobilePhone';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { fixNumbers } from '@/foundation/constants';
import { KSA_CODE, rememberPlace, useIsDrawn, usePatient, useTakesLong, within } from '@/foundation/here';
import { across, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { locationPermission } from '@/foundation/permissions';
import { strings } from '@/foundation/strings';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { useOwnIdentity } from '@/shared/own-identity';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppInput, type AppInputProps } from '@/ui-kit/inputs/AppInput';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VatExemptionZiridu } from './VatExemptionZiridu';

/** For whom the laboratory takes the tests. */
export type CustomerDetails = {
  name: string;
  /** With "+966". */
  phone: string;
  nationalId: string;
  nationalIdVerified?: boolean;
};

type InfoForPharmacyProps =
  | {
      ziridu: true;
      /** Its button waits until the host is done. */
      onConfirm: (details: CustomerDetails) => Promise<void> | void;
    }
  | {
      ziridu?: false;
      prescription: { _id: string };
      /** Closes the host. It receives what follows once that is gone. */
      onClose: (next: () => void) => void;
    };

/** Milliseconds after which the patient no longer waits for the device's keys, and writes their details. */
const PATIENCE = 5000;

/** Who orders, for the laboratory or for the pharmacy. It fills a tall sheet. */
export function InfoForPharmacy(props: InfoForPharmacyProps) {
  const isSealed = !useOwnIdentity();
  const isLate = useTakesLong(PATIENCE, isSealed);
  const [isShown, setIsShown] = useState(false);
  if (!isShown && (!isSealed || isLate)) setIsShown(true);
  if (!isShown) return <AppLoading />;
  return props.ziridu ? <LaboratoryForm {...props} /> : <PharmacyForm {...props} />;
}

/** What the form fills in by itself. */
function useProfile() {
  const patient = usePatient();
  const identity = useOwnIdentity();
  const nameOf = { ar: identity?.fullName, en: identity?.fullNameEn };
  return {
    name: nameOf[strings.getLanguage()] ?? '',
    nationalId: identity?.nationalId ?? '',
    nationalIdVerified: patient?.nationalIdVerified,
    /** A name that was checked, or given before. */
    hasOwnName: Boolean(identity?.fullName) || Boolean(patient?.isYaqeenVerified),
    isVerified: Boolean(patient?.isYaqeenVerified),
    // With the code of Saudi Arabia in front, a number from elsewhere would belong to somebody else.
    phone: patient?.countryCode === KSA_CODE ? nationalDigits(patient.mobile ?? '') : '',
  };
}

/** The digits of a Saudi number. Phones that fill in a field write the calling code as well. */
const nationalDigits = (text: string) => fixNumbers(text).replace(/^(00)?966(?=0?5)/, '');

const internationalNumber = (digits: string) => `+966${Number(digits)}`;

const phoneError = (digits: string) =>
  isMobilePhone(internationalNumber(digits), 'ar-SA') ? '' : `*${strings.WrongNUmberEnterValidOne}`;

const hasTwoWords = (name: string) => name.split(' ').filter(Boolean).length >= 2;
const nameError = (name: string) => (hasTwoWords(name) ? '' : strings.mustHave4words);

type Field = 'name' | 'nationalId' | 'phone';

const KEPT = 'customer details';

/**
 * Goes on with what was typed before the app was ended. Name and identity number come from the profile where
 * it has them.
 */
function firstValues(known: Record<Field, string>): typeof known {
  const typed = leftUnsaved<Partial<typeof known>>(KEPT) ?? {};
  return {
    name: known.name || (typed.name ?? ''),
    nationalId: known.nationalId || (typed.nationalId ?? ''),
    phone: typed.phone ?? known.phone,
  };
}

/** What was typed, and the one thing that is wrong with it. */
function useFields(known: Record<Field, string>) {
  const [values, setValues] = useState(() => firstValues(known));
  const typed = Object.entries(values).filter(([field, text]) => text !== known[field as Field]);
  // The identity in the profile stays out of a browser's storage.
  useUnsaved(KEPT, Object.fromEntries(typed));
  const [problem, setProblem] = useState<{ field: Field; text: string }>();
  const fill = (changes: Partial<typeof values>) => {
    setValues((before) => ({ ...before, ...changes }));
    setProblem((before) => (before && before.field in changes ? undefined : before));
  };
  return {
    ...values,
    fill,
    /** Shows the first problem of a list. True if there is none. */
    pass(...checks: [field: Field, text: string][]) {
      const found = checks.find(([, text]) => text);
      setProblem(found && { field: found[0], text: found[1] });
      return !found;
    },
    of: (field: Field, read = (text: string) => text) => ({
      value: values[field],
      error: problem?.field === field ? problem.text : undefined,
      onChangeText: (text: string) => {
        if (!text || text.trim()) fill({ [field]: read(text) });
      },
    }),
  };
}

function LaboratoryForm({ onConfirm }: Extract<InfoForPharmacyProps, { ziridu: true }>) {
  const profile = useProfile();
  const { name, nationalId, nationalIdVerified, phone, hasOwnName, isVerified } = profile;
  const fields = useFields({ name, nationalId, phone });
  // After an identity check, or once this device has the patient's keys, the profile knows better.
  const known = `${nationalId} ${nationalIdVerified}`;
  const [seen, setSeen] = useState(known);
  if (known !== seen) {
    setSeen(known);
    fields.fill({ name: name || fields.name, nationalId: nationalId || fields.nationalId });
  }
  const [isConfirming, setIsConfirming] = useState(false);

  const confirm = async () => {
    const isComplete = fields.pass(
      ['name', nameError(fields.name)],
      ['nationalId', fields.nationalId ? '' : strings.enterSuccessIdNumber],
      ['phone', phoneError(fields.phone)],
    );
    if (!isComplete) return;
    setIsConfirming(true);
    await onConfirm({
      name: fields.name,
      phone: internationalNumber(fields.phone),
      nationalId: fields.nationalId,
      // Nobody has checked a number that was typed because the profile couldn't be read.
      nationalIdVerified: fields.nationalId === nationalId ? nationalIdVerified : undefined,
    });
    setIsConfirming(false);
  };
  return (
    <Frame
      notice={strings.ziriduInforamtionSharedMessage}
      agreement={strings.ziriduAgreeShareInfo}
      isConfirming={isConfirming}
      onConfirm={() => void confirm()}
      belowAgreement={<VatExemptionZiridu />}
    >
      <DetailFields
        fields={fields}
        // What is locked must be there and pass, or the patient could never order.
        isNameLocked={hasOwnName && name === fields.name && hasTwoWords(name)}
        hasNumber
        isNumberLocked={isVerified && Boolean(nationalId) && nationalId === fields.nationalId}
      />
    </Frame>
  );
}

/** Milliseconds for which the question about the position may stay unanswered. */
const QUESTION = 10_000;

function PharmacyForm({ prescription, onClose }: Extract<InfoForPharmacyProps, { ziridu?: false }>) {
  const { name, nationalId, nationalIdVerified, phone } = useProfile();
  const fields = useFields({ name, nationalId, phone });
  const [isAsking, setIsAsking] = useState(false);
  const isDrawn = useIsDrawn();

  const confirm = async () => {
    if (!fields.pass(['name', nameError(fields.name)], ['phone', phoneError(fields.phone)])) return;
    const isStillHere = rememberPlace();
    setIsAsking(true);
    // The branches are listed without a position too.
    await within(QUESTION, locationPermission()).catch(() => {});
    setIsAsking(false);
    // The patient can go back a page while a browser's question stands open.
    if (!isStillHere() || !isDrawn()) return;
    onClose(() =>
      navigate('select-pharmacy-screen', {
        prescriptionId: prescription._id,
        customerName: fields.name,
        customerPhone: fields.phone.startsWith('0') ? fields.phone : `0${fields.phone}`,
        nationalId,
        nationalIdVerified,
      }),
    );
  };
  return (
    <Frame
      notice={strings.inforamtionSharedMessage}
      agreement={strings.agreeShareInfo}
      isConfirming={isAsking}
      onConfirm={() => void confirm()}
    >
      <DetailFields fields={fields} />
      <AppText look="note" variant="BlueBase">
        {strings.verifiedViaYaqeen}
      </AppText>
    </Frame>
  );
}

interface DetailFieldsProps {
  fields: ReturnType<typeof useFields>;
  isNameLocked?: boolean;
  /** The laboratory asks for the identity number. */
  hasNumber?: boolean;
  isNumberLocked?: boolean;
}

function DetailFields({ fields, isNameLocked, hasNumber, isNumberLocked }: DetailFieldsProps) {
  const second = useRef<TextInput>(null);
  return (
    <View {...hiddenFromRecordings}>
      <DetailField
        {...fields.of('name')}
        label={strings.Name}
        placeholder={strings.writeYourName}
        editable={!isNameLocked}
        returnKeyType="next"
        onSubmitEditing={() => second.current?.focus()}
      />
      {hasNumber ? (
        <DetailField
          {...fields.of('nationalId', fixNumbers)}
          ref={second}
          label={strings.idNumber}
          placeholder={strings.enterIdNumber}
          editable={!isNumberLocked}
        />
      ) : null}
      <DetailField
        {...fields.of('phone', nationalDigits)}
        ref={hasNumber ? undefined : second}
        label={strings.mobileNumber2}
        placeholder={strings.enterMobileNumber}
        keyboardType="numeric"
      />
    </View>
  );
}

const DetailField = (props: AppInputProps) => <AppInput {...hiddenFromRecordings} {...props} />;

interface FrameProps {
  notice: string;
  agreement: string;
  belowAgreement?: ReactNode;
  isConfirming: boolean;
  onConfirm: () => void;
  children: ReactNode;
}

/** What both forms have around their fields. */
function Frame({ notice, agreement, belowAgreement, isConfirming, onConfirm, children }: FrameProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <AppKeyboardAvoiding
      bottomSheet
      childAfterScrolling={
        <View style={styles.action}>
          <ActionButton
            btnText={strings.confirm}
            enabled={hasAgreed}
            isLoading={isConfirming}
            onPress={onConfirm}
          />
        </View>
      }
    >
      <View style={styles.contents}>
        <AppText look="text" variant="Black02" textAlign="center">
          {notice}
        </AppText>
        <View>{children}</View>
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={hasAgreed}
          aria-label={agreement}
          activeOpacity={0.7}
          onPress={() => setHasAgreed(!hasAgreed)}
        >
          <Row alignItems="center" style={styles.agreement}>
            <CheckBox isChecked={hasAgreed} size={24} />
            <AppText look="text" style={styles.sentence}>
              {agreement}
            </AppText>
          </Row>
        </Touchable>
        {belowAgreement}
      </View>
    </AppKeyboardAvoiding>
  );
}

const styles = StyleSheet.create({
  contents: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.edge },
  agreement: { minHeight: TOUCH, gap: across.near },
  sentence: { flex: 1 },
  action: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
