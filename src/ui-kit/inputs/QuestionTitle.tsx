import { AppText } from '@/ui-kit/text/AppText';

/** A question of a survey, followed by the reason why it can't be sent yet. */
export const QuestionTitle = ({ title, error }: { title: string; error?: string }) => (
  <AppText look="text" strong>
    {title}
    {error ? <AppText look="tiny" variant="RedBase">{`   (${error})`}</AppText> : null}
  </AppText>
);
