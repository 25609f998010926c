import { report } from '@/foundation/analytics';
import { moreEvents } from '@/foundation/analytics/events/more';
import { envConfig } from '@/foundation/env-config';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { openLink } from '@/platform/links';
import { blogSvg } from '@/ui-kit/icons';
import { FAQSvg, importantPhonesSvg } from '@/ui-kit/icons/contact';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';

/** The ways to help, in the menu. */
export function CustomerSupportSection() {
  const { navigate } = useRootNavigation();
  return (
    <>
      <MenuRow
        firstSvg={FAQSvg}
        firstText={strings.help}
        btnAction={() => {
          report(moreEvents.helpPressed);
          navigate('HelpCenter');
        }}
      />
      <RowSeparator />
      <MenuRow
        checkInternet={false}
        firstSvg={importantPhonesSvg}
        firstText={strings.numbersImportant}
        btnAction={() => {
          report(moreEvents.numbersPressed);
          navigate('numbers-for-you');
        }}
      />
      <RowSeparator />
      <MenuRow
        checkInternet={false}
        firstSvg={blogSvg}
        firstText={strings.Blog}
        btnAction={() => {
          report(moreEvents.blogPressed);
          void openLink(`${envConfig.WEBSITE}blog`);
        }}
      />
    </>
  );
}
