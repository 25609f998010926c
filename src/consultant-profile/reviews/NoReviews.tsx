import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

/** Stars can be given without a word. */
export const NoReviews = () => (
  <AppText look="text" variant="GrayBase" style={{ paddingVertical: down.edge }}>
    {strings.noSuchReviews}
  </AppText>
);
