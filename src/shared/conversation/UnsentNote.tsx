import { useSyncExternalStore } from 'react';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { hasUnsent, watchSends } from './outbox';

/** For whoever is about to leave what they have written in their chats. */
export const UnsentNote = () =>
  useSyncExternalStore(watchSends, hasUnsent, hasUnsent) ? (
    <AppText look="body" strong textAlign="center" style={{ marginTop: down.near }}>
      {strings.unsentWillBeLost}
    </AppText>
  ) : null;
