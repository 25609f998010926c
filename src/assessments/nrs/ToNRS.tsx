import { useReplaceThis } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { NrsFrame } from './NrsFrame';

/** What the questions about a relationship are for. They take this screen's place. */
export default function ToNRS() {
  const replaceThis = useReplaceThis();
  usePageTitle(strings.nrsTitle);
  return (
    <NrsFrame
      picture="nrs-male"
      footer={<ActionButton btnText={strings.startNow2} onPress={() => replaceThis('nrs', undefined)} />}
    >
      <AppText accessibilityRole="header" aria-level={1} size={26} weight="500" textAlign="center">
        {strings.nrsTitle}
      </AppText>
      <AppText size={18} textAlign="center">
        {strings.nrsSubtitle1}
      </AppText>
      <AppText size={18} textAlign="center">
        {strings.nrsSubtitle2}
      </AppText>
      <AppText size={18} weight="500" textAlign="center">
        {strings.nrsSubtitle3}
      </AppText>
    </NrsFrame>
  );
}
