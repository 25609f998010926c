import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { validationErrorIcon, validationIcon } from '@/ui-kit/icons/marks';
import { EntryPage, type EntryProps } from './EntryPage';

interface ValidationEmailProps extends EntryProps {
  /** What the field is called in place of "Work e-mail". */
  title?: string;
}

/** Asks for the address to which the company's people get a code. */
export function ValidationEmail({ title, ...props }: ValidationEmailProps) {
  const [text, setText] = useState('');
  return (
    <EntryPage
      {...props}
      {...{ text, setText }}
      label={title || strings.emailNotifications}
      placeholder={strings.enterEmail}
      autoComplete="email"
      icon={props.errorMessage ? validationErrorIcon : validationIcon}
    />
  );
}
