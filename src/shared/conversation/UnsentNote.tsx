import { useSyncExternalStore } from 'react';
import { strings } from '@/foundation/strings';
import { AppText, type AppTextProps } from '@/ui-kit/text/AppText';
import { hasUnsent, watchSends } from './outbox';

/** Warns before a sign-out that messages which haven't been sent will be lost. */
export const UnsentNote = (props: AppTextProps) =>
  useSyncExternalStore(watchSends, hasUnsent, hasUnsent) ? (
    <AppText strong {...props}>
      {strings.unsentWillBeLost}
    </AppText>
  ) : null;
