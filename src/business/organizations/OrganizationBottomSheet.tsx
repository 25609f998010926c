import { useState } from 'react';
import { pause } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { A_DAY, leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import {
  type OrganizationRecord,
  useVerifyOraginazationEmail,
  useVerifyOrganizationEmailCode,
} from '@/server/business';
import { errorText, InternalServerError } from '@/server/failures';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import {
  EntryPage,
  type Progress,
  SuccessValidation,
  useCheck,
  useMailedCode,
  useProgress,
  ValidationEmailCode,
} from '../verification';
import { unValidEmailIcon, validEmailIcon } from './icons';
import { missingEnd, workAddress } from './work-address';

const steps = ['email', 'code', 'welcome'] as const;
type Step = (typeof steps)[number];

/** Reading the mail can end the app on a phone: the code is still asked for afterwards. */
const KEPT = 'organization verification';

interface OrganizationBottomSheetProps {
  isOpenModal: boolean;
  onClose: () => void;
  /** Stays while the sheet is closed, so that the patient finds it as it was. */
  currentOraginzation: OrganizationRecord | undefined;
}

/** Patients show by a code sent to their work address that they belong to an organization. */
export function OrganizationBottomSheet(props: OrganizationBottomSheetProps) {
  const { isOpenModal, onClose, currentOraginzation: organization } = props;
  const id = organization?._id ?? '';
  const { progress, begin, setStep, setCurrentEmail } = useProgress(id, steps, () =>
    leftUnsaved<Progress<Step>>(KEPT, A_DAY),
  );
  useUnsaved(KEPT, progress);
  // Having proved to belong to one organization doesn't count for another.
  if (id && id !== progress.id) begin();
  const { step, currentEmail, writtenEmail } = progress;
  return (
    <Sheet
      isTall
      state={{ show: isOpenModal && Boolean(id), onClose, value: organization }}
      title={strings.verifyOrganizationCode}
      hidesTitle={step === 'welcome'}
    >
      {(current) => {
        if (!current) return null;
        if (step === 'email') {
          return (
            <OrganizationValidationEmail
              // A sheet that was still sliding out would keep what was typed for another one.
              key={current._id}
              organization={current}
              writtenEmail={writtenEmail}
              {...{ setStep, setCurrentEmail }}
            />
          );
        }
        return step === 'code' ? (
          <OrganizationValidationCode
            key={current._id}
            organization={current}
            currentEmail={currentEmail}
            setStep={setStep}
          />
        ) : (
          <SuccessValidation currentOrganization={current} onClose={onClose} />
        );
      }}
    </Sheet>
  );
}

interface OrganizationValidationEmailProps {
  organization: OrganizationRecord;
  writtenEmail: string;
  setStep: (step: Step) => void;
  /** Receives the whole address, and what was typed of it. */
  setCurrentEmail: (address: string, written: string) => void;
}

function OrganizationValidationEmail(props: OrganizationValidationEmailProps) {
  const { organization, writtenEmail, setStep, setCurrentEmail } = props;
  const { _id: organizationId, domainName } = organization;
  const [text, setText] = useState(writtenEmail);
  const { check, page } = useCheck(`e-mail to ${organizationId}`, sendProblem);
  const { mutateAsync: sendCode } = useVerifyOraginazationEmail();

  const send = () => {
    const checked = workAddress(text, domainName);
    if ('problem' in checked) return page.setErrorMessage(checked.problem);
    check(async () => {
      await sendCode({ organizationId, email: checked.address, resendCode: false });
      setCurrentEmail(checked.address, text);
      await pause(400);
      setStep('code');
    });
  };
  return (
    <EntryPage
      {...page}
      {...{ text, setText }}
      heading={
        <AppText look="body" strong>
          {strings.enterOrganizationEmail}
        </AppText>
      }
      label={String(strings.formatString(strings.OrganizationEmail, { name: organization.name }))}
      icon={page.errorMessage ? unValidEmailIcon : validEmailIcon}
      rightItem={
        <AppText look="tiny" variant="Black02" numberOfLines={1}>
          {missingEnd(text, domainName)}
        </AppText>
      }
      autoComplete="email"
      onPres={send}
    />
  );
}

/** A broken server may still say in its reply what is wrong with the address. */
function sendProblem(failure: unknown) {
  if (failure instanceof InternalServerError) {
    const { error } = Object(JSON.parse(failure.message)) as { error?: unknown };
    if (error && typeof error === 'string') return error;
  }
  return errorText(failure);
}

interface OrganizationValidationCodeProps {
  organization: OrganizationRecord;
  currentEmail: string;
  setStep: (step: Step) => void;
}

function OrganizationValidationCode(props: OrganizationValidationCodeProps) {
  const { organization, currentEmail, setStep } = props;
  const { _id: organizationId } = organization;
  const { mutateAsync: checkCode } = useVerifyOrganizationEmailCode();
  const { mutateAsync: sendCode } = useVerifyOraginazationEmail();
  const { check, verified, page } = useMailedCode(`e-mailed code of ${organizationId}`, () =>
    sendCode({ organizationId, email: currentEmail, resendCode: true }),
  );

  const verify = (code: string) => {
    if (!code) return page.setErrorMessage(strings.required);
    check(async () => {
      await verified(checkCode({ organizationId, otp: code.trim() }));
      await pause(1000);
      setStep('welcome');
    });
  };
  return (
    <ValidationEmailCode
      {...page}
      currentEmail={currentEmail}
      onEdit={() => setStep('email')}
      onPres={verify}
    />
  );
}
