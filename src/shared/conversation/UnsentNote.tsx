import { useSyncExternalStore } from 'react';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { hasUnsent, watchSends } from './outbox';

/** Warns before a sign-out that messages which haven't been sent will be lost. */
export const UnsentNote = () =>
  useSyncExternalStore(watchSends, hasUnsent, hasUnsent) ? (
    <AppText look="body" strong textAlign="center" style={{ marginTop: down.near }}>
      {strings.unsentWillBeLost}
    </AppText>
  ) : null;
