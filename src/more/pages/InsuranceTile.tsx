import { report } from '@/foundation/analytics';
import { moreEvents } from '@/foundation/analytics/events/more';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { insuranceCardIcon } from '../icons';

/** The row of insurance with the line below it, while the service works with insurers. */
export function InsuranceTile() {
  const { navigate } = useRootNavigation();
  const { data: settings } = useAppSettings();
  if (!settings?.enableInsurance) return null;
  return (
    <>
      <MenuRow
        firstSvg={insuranceCardIcon}
        firstText={strings.healthInsurance}
        btnAction={() => {
          report(moreEvents.insurancePressed);
          navigate('insurance-list-screen');
        }}
      />
      <RowSeparator />
    </>
  );
}
