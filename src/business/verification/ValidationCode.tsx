import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { validationErrorIcon, validationIcon } from '@/ui-kit/icons/marks';
import { AppText } from '@/ui-kit/text/AppText';
import { EntryPage, type EntryProps } from './EntryPage';

/** Asks for the code that a company gives its people. */
export function ValidationCode(props: EntryProps) {
  const [text, setText] = useState('');
  return (
    <EntryPage
      {...props}
      {...{ text, setText }}
      heading={
        <AppText look="text" variant="Black02">
          {strings.verifyCompanyCodeDesc}
        </AppText>
      }
      label={strings.companyCode}
      placeholder={strings.enterCompanyCode}
      icon={props.errorMessage ? validationErrorIcon : validationIcon}
      maxLength={20}
      onPres={(typed) => (typed.trim() ? props.onPres(typed) : props.setErrorMessage(strings.required))}
    />
  );
}
