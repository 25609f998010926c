import { strings } from '@/foundation/strings';
import { EMAIL_VALIDATION_REGEX, emailError } from '@/foundation/text';
import { useAddOrganizationSuggetion } from '@/server/business';
import { emailSvg } from '@/ui-kit/icons/contact';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { buildingIcon, phoneIcon } from '../requests/icons';
import { RequestSheet } from '../requests/RequestSheet';

const empty = { organizationName: '', phone: '', email: '' };

/** For people whose organization isn't listed yet. */
export function RequestAddOrganizationBottomSheet({ state }: { state: SheetState }) {
  const { mutateAsync } = useAddOrganizationSuggetion();
  return (
    <RequestSheet
      state={state}
      name="organization request"
      title={strings.addOrganizationRequest}
      empty={empty}
      send={mutateAsync}
      fields={[
        {
          name: 'organizationName',
          label: strings.organizationName,
          placeholder: strings.enterOrganizationName,
          icon: buildingIcon,
          autoComplete: 'organization' as 'name',
        },
        {
          name: 'email',
          label: strings.Email1,
          placeholder: strings.EnterYourEntityEmail,
          icon: emailSvg,
          keyboardType: 'email-address',
          autoComplete: 'email',
          problemOf: (email) => emailError(email, strings.signup_email_invalid, EMAIL_VALIDATION_REGEX),
        },
        {
          name: 'phone',
          label: strings.phone,
          placeholder: strings.phoneNumber,
          icon: phoneIcon,
          keyboardType: 'phone-pad',
          autoComplete: 'tel',
        },
      ]}
    />
  );
}
