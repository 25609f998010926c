import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { moreEvents } from '@/foundation/analytics/events/more';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppSettings } from '@/server/account';
import { localText } from '@/server/app-types';
import { HalvioProSvg } from '@/ui-kit/icons/money';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

/** For those whose company pays: leads to the list of companies and their codes. */
export function MoreTabProSection() {
  const { navigate } = useRootNavigation();
  const { data: settings } = useAppSettings();
  if (!settings?.allowHalvioBusiness) return null;
  const open = () => {
    report(moreEvents.companyCodePressed);
    navigate('CompanyRedeem');
  };
  const body = localText(settings.halvioBusinessBody).trim();
  return (
    <>
      <RowSeparator />
      <MenuRow
        firstSvg={HalvioProSvg}
        firstText={localText(settings.halvioBusinessTitle)}
        numberOfLines={2}
        btnAction={open}
      />
      {body ? (
        <Touchable aria-hidden focusable={false} onPress={open}>
          <View style={styles.body}>
            <AppText look="note" variant="Black02">
              {body}
            </AppText>
          </View>
        </Touchable>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: across.edge, paddingTop: down.close } });
