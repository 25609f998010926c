import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

export const NoAnswers = () => (
  <AppText look="text" variant="GrayBase">
    {strings.noAnswersYet}
  </AppText>
);
