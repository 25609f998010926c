import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Over a page of the programs that has no title of its own. */
export function ProgramsHeaderComponent() {
  const { top } = useCustomInsets();
  const { white } = useColors();
  return (
    <VariantView variant="BlueBase" style={{ paddingTop: top }}>
      <AppStatusBar barStyle="light-content" />
      <AppHeader hideBorder title={strings.halvioPrograms} colorFont={white} />
    </VariantView>
  );
}
