import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { NoInternetIcon } from '@/ui-kit/icons/pictures';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { PageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';

/** Replaces a screen's content while the device is offline. `namesPage` is for a screen without another title. */
export function NoInternet({ namesPage = false }: { namesPage?: boolean }) {
  return (
    <LiveView role="alert" style={styles.column}>
      <SvgMarkup xml={NoInternetIcon} />
      {namesPage ? <PageTitle title={strings.noInternet} /> : null}
      <AppText
        accessibilityRole="header"
        aria-level={namesPage ? 1 : 2}
        look="headline"
        textAlign="center"
        style={styles.title}
      >
        {strings.noInternet}
      </AppText>
      <AppText
        look="subject"
        size={22}
        weight="400"
        variant="Black02"
        textAlign="center"
        style={styles.description}
      >
        {strings.noInternetDesc}
      </AppText>
    </LiveView>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  title: { marginTop: down.apart, marginHorizontal: across.far },
  description: { marginTop: down.close, marginHorizontal: across.far },
});
