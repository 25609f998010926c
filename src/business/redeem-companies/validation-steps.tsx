import { useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { companyEvents } from '@/foundation/analytics/events/business';
import { notePatient, pause } from '@/foundation/here';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { EMAIL_VALIDATION_REGEX, emailError } from '@/foundation/text';
import {
  useVerifyCompanyCode,
  useVerifyCompanyEmail,
  useVerifyCompanyEmailCode,
  useVerifyCompanyEmployee,
} from '@/server/business';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { AppText } from '@/ui-kit/text/AppText';
import {
  useCheck,
  useMailedCode,
  ValidationCode,
  ValidationEmail,
  ValidationEmailCode,
} from '../verification';
import { codeMethodIcon, emailMethodIcon } from './icons';

/** How somebody proves that they belong to a company. */
export const VerifyTypes = { EMAIL: 'email', PROMO_CODE: 'promo_code' } as const;
export type VerifyType = (typeof VerifyTypes)[keyof typeof VerifyTypes] | '';

interface SelectMethodProps {
  verifyType: VerifyType;
  setVerifyType: (type: VerifyType) => void;
}

export function CompanyValidationSelectMethodHOC({ verifyType, setVerifyType }: SelectMethodProps) {
  const methods = [
    { type: VerifyTypes.EMAIL, label: strings.emailNotifications, icon: emailMethodIcon },
    { type: VerifyTypes.PROMO_CODE, label: strings.companyCode, icon: codeMethodIcon },
  ];
  return (
    <View role="radiogroup" aria-label={strings.selectVerifyType} style={styles.methods}>
      <AppText look="body">{strings.selectVerifyType}</AppText>
      {methods.map(({ type, label, icon }) => (
        <ChoiceCard
          key={type}
          label={label}
          isChosen={verifyType === type}
          onPress={() => setVerifyType(type)}
          startIcon={
            <AppIcon
              icon={icon}
              size={24}
              variant={verifyType === type ? 'BlueBase' : 'BlackBase'}
              variantType="stroke"
            />
          }
        />
      ))}
    </View>
  );
}

/** From what an employer learns to the welcome. */
export const companySteps = ['notice', 'method', 'email', 'emailCode', 'companyCode', 'welcome'] as const;
export type CompanyStep = (typeof companySteps)[number];

interface StepProps {
  setStep: (step: CompanyStep) => void;
  currentCompany: { id: string };
}

interface EmailStepProps extends StepProps {
  setCurrentEmail: (email: string) => void;
}

export function CompanyValidationEmailHOC({ setStep, currentCompany, setCurrentEmail }: EmailStepProps) {
  const companyId = currentCompany.id;
  const { check, page } = useCheck(`e-mail to ${companyId}`);
  const { mutateAsync: send } = useVerifyCompanyEmail();
  const submit = (typed: string) => {
    const email = typed.trim();
    const wrong = typed ? emailError(email, strings.emailNotValid, EMAIL_VALIDATION_REGEX) : strings.required;
    if (wrong) return page.setErrorMessage(wrong);
    check(async () => {
      await send({ companyId, email });
      setCurrentEmail(email);
      await pause(400);
      setStep('emailCode');
    });
  };
  return <ValidationEmail {...page} onPres={submit} />;
}

interface EmailCodeStepProps extends StepProps {
  currentEmail: string;
}

/** A right code registers the employee with the company's portal. */
export function CompanyValidationEmailCodeHOC(props: EmailCodeStepProps) {
  const { setStep, currentCompany, currentEmail } = props;
  const companyId = currentCompany.id;
  const { mutateAsync: verify } = useVerifyCompanyEmailCode();
  const { mutateAsync: register } = useVerifyCompanyEmployee();
  const { mutateAsync: send } = useVerifyCompanyEmail();
  const { check, verified, page } = useMailedCode(`e-mailed code of ${companyId}`, () =>
    send({ companyId, email: currentEmail }),
  );
  /** The code works only once: when the registration has failed, only that is tried again. */
  const isAccepted = useRef(false);
  const submit = (typed: string) => {
    if (!typed) return page.setErrorMessage(strings.required);
    const isSamePatient = notePatient();
    check(async () => {
      if (!isAccepted.current) await verified(verify({ companyId, verificationCode: typed.trim() }));
      isAccepted.current = true;
      // After a sign-out the address would be registered for the next patient who signs in.
      if (!isSamePatient()) return;
      const counts = { appointmentsCountPerUser: '1', familyMembersCount: '0' };
      await register({ email: currentEmail, ...counts, companyId });
      await pause(400);
      setStep('companyCode');
    });
  };
  return (
    <ValidationEmailCode
      {...page}
      currentEmail={currentEmail}
      onEdit={() => setStep('notice')}
      onPres={submit}
    />
  );
}

export function CompanyValidationHOC({ setStep, currentCompany }: StepProps) {
  const companyId = currentCompany.id;
  const { check, refuse, page } = useCheck(`code of ${companyId}`);
  const { mutateAsync: verify } = useVerifyCompanyCode();
  const submit = (typed: string) =>
    check(async () => {
      const reply = await verify({ companyId, verificationCode: typed.trim() });
      if (reply.halvioBusinessVerified !== true) return refuse(strings.verificationCodeExistenceMessage);
      report(companyEvents.memberVerified);
      Keyboard.dismiss();
      await pause(1200);
      setStep('welcome');
    });
  return <ValidationCode {...page} onPres={submit} />;
}

const styles = StyleSheet.create({ methods: { gap: down.edge } });
