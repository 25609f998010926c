import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { change_some_one_life_full } from './icons';

/** Leads to the invitation while the service rewards it, and is a line between two groups otherwise. */
export function ChangeSomeOneLifeBanner() {
  const rtl = useRtl();
  const navigation = useRootNavigation();
  const { data: settings } = useAppSettings();
  if (!settings?.enablePatientReferral) return <RowSeparator />;
  const open = () => {
    report(homeEvents.referralBannerPressed);
    navigation.navigate('invite_friend');
  };
  return (
    <View style={styles.place}>
      <Touchable activeOpacity={0.95} onPress={open} style={styles.banner}>
        <View aria-hidden style={[StyleSheet.absoluteFill, rtl && styles.mirrored]}>
          <SvgMarkup xml={change_some_one_life_full} width="100%" height="100%" />
        </View>
        <View style={rtl ? styles.arabic : styles.english}>
          <AppText look="text" strong variant="BlueBase">
            {strings.changeSomeOneLifeTitle}
          </AppText>
          <AppText look="note">{strings.changeSomeOneLifeDetails}</AppText>
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  // On phones a view with an aspect ratio gets narrower by its own margins above and below.
  place: { marginHorizontal: across.edge, marginVertical: height(20) },
  banner: { aspectRatio: 369 / 139, borderRadius: corner.box, overflow: 'hidden' },
  mirrored: { transform: [{ scaleX: -1 }] },
  arabic: { marginRight: width(75), marginTop: height(24) },
  english: { marginLeft: width(75), marginTop: height(32) },
});
