import { AppText } from '@/ui-kit/text/AppText';

/** Names a part of the home page. */
export const HomeSectionTitle = ({ text }: { text: string }) => (
  <AppText accessibilityRole="header" look="text" weight="600">
    {text}
  </AppText>
);
