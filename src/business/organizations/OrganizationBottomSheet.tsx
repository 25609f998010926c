import { useState } from 'react';
import { pause } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import {
  type OrganizationRecord,
  useVerifyOraginazationEmail,
  useVerifyOrganizationEmailCode,
} from '@/server/business';
import { errorText, InternalServerError } from '@/server/failures';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { EntryPage, SuccessValidation, useCheck, ValidationEmailCode } from '../verification';
import { unValidEmailIcon, validEmailIcon } from './icons';
import { missingEnd, workAddress } from './work-address';

/** How far a patient has come with an organization. */
type Progress = {
  organizationId: string;
  /** The address, the code, the welcome. */
  step: number;
  /** Where the last code went. */
  currentEmail: string;
  /** What was typed for it. */
  writtenEmail: string;
};

const startWith = (organizationId = ''): Progress => ({
  organizationId,
  step: 0,
  currentEmail: '',
  writtenEmail: '',
});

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
  const [progress, setProgress] = useState(() => leftUnsaved<Progress>(KEPT) ?? startWith());
  useUnsaved(KEPT, progress);
  const id = organization?._id;
  // What was shown to one organization says nothing to another.
  if (id && id !== progress.organizationId) setProgress(startWith(id));

  /** A reply may come when another organization was chosen meanwhile. */
  const goOn = (changes: Partial<Progress>) =>
    setProgress((now) => (now.organizationId === id ? { ...now, ...changes } : now));

  const { step, currentEmail, writtenEmail } = progress;
  return (
    <Sheet
      isTall
      state={{ show: isOpenModal && Boolean(id), onClose, value: organization }}
      title={strings.verifyOrganizationCode}
      hidesTitle={step !== 1}
    >
      {(current) => {
        if (!current) return null;
        if (step === 0) {
          return (
            <OrganizationValidationEmail
              // A sheet that was still on its way out would keep what was typed for another one.
              key={current._id}
              organization={current}
              writtenEmail={writtenEmail}
              onSent={goOn}
            />
          );
        }
        return step === 1 ? (
          <OrganizationValidationCode
            key={current._id}
            organization={current}
            currentEmail={currentEmail}
            setStep={(next) => goOn({ step: next })}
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
  onSent: (sent: Pick<Progress, 'step'> & Partial<Progress>) => void;
}

function OrganizationValidationEmail(props: OrganizationValidationEmailProps) {
  const { organization, writtenEmail, onSent } = props;
  const { _id: organizationId, domainName } = organization;
  const [text, setText] = useState(writtenEmail);
  const { check, page } = useCheck(`e-mail to ${organizationId}`, sendProblem);
  const { mutateAsync: sendCode } = useVerifyOraginazationEmail();

  const send = () => {
    const checked = workAddress(text, domainName);
    if ('problem' in checked) return page.setErrorMessage(checked.problem);
    check(async () => {
      await sendCode({ organizationId, email: checked.address, resendCode: false });
      await pause(400);
      onSent({ step: 1, currentEmail: checked.address, writtenEmail: text });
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
      placeholder={strings.enterEmail}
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
  setStep: (step: number) => void;
}

function OrganizationValidationCode(props: OrganizationValidationCodeProps) {
  const { organization, currentEmail, setStep } = props;
  const { _id: organizationId } = organization;
  const { check, refuse, page } = useCheck(`e-mailed code of ${organizationId}`);
  const { mutateAsync: checkCode } = useVerifyOrganizationEmailCode();
  const resend = useVerifyOraginazationEmail();

  const verify = (code: string) => {
    if (!code) return page.setErrorMessage(strings.required);
    check(async () => {
      await checkCode({ organizationId, otp: code.trim() });
      await pause(1000);
      setStep(2);
    });
  };
  return (
    <ValidationEmailCode
      {...page}
      currentEmail={currentEmail}
      setStep={setStep}
      onPres={verify}
      resendLoading={resend.isLoading}
      onResend={() =>
        resend.mutate(
          { organizationId, email: currentEmail, resendCode: true },
          { onError: (failure) => refuse(errorText(failure)) },
        )
      }
    />
  );
}
