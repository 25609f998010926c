import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useAppSettings } from '@/server/account';
import { type BannerRecord } from '@/server/home';
import { openGuide } from '@/shared/matching/open-guide';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { BannerFrame } from './BannerFrame';
import { welcomeCircles, welcomePerson } from './pictures';

interface FirstTimeInHalvioProps {
  /** Above the promotions the card has no record. */
  item?: BannerRecord;
  /** While the carousel is dragged, a tap doesn't count. */
  isScrollingActive?: SharedValue<boolean>;
}

/** Leads newcomers to the questions that find a consultant for them. */
export function FirstTimeInHalvio({ item, isScrollingActive }: FirstTimeInHalvioProps) {
  const rtl = useRtl();
  const colors = useColors();
  const { data: settings } = useAppSettings();
  if (!settings?.showFirstTimeGuideBanner) return null;

  const press = () => {
    if (isScrollingActive?.get()) return;
    report(homeEvents.firstTimeBannerPressed, { _id: item?._id, name: item?.name });
    openGuide();
  };
  const atEnd = rtl ? 'left' : 'right';
  return (
    <BannerFrame label={`${strings.firstTimeInHalvio} ${strings.startHereToHelp}`} onPress={press}>
      <View style={[styles.whole, { backgroundColor: colors['Support-3/Base'] }]}>
        <View style={[styles.drawing, { [atEnd]: 0 }, !rtl && styles.turned]}>
          <SvgMarkup xml={welcomeCircles} width={width(245)} height={width(132)} />
        </View>
        <View style={[styles.drawing, { [atEnd]: width(12) }]}>
          <SvgMarkup xml={welcomePerson} width={width(116)} height={width(132)} />
        </View>
        <View style={[styles.texts, { alignSelf: rtl ? 'flex-end' : 'flex-start' }]}>
          <AppText look="text" size={18} weight={rtl ? '700' : '500'} variant="WhiteBase">
            {strings.firstTimeInHalvio}
          </AppText>
          <AppText look="text" weight={rtl ? '500' : '400'} variant="WhiteBase">
            {strings.startHereToHelp}
          </AppText>
        </View>
        <View style={[styles.button, { [atEnd]: width(37), backgroundColor: colors.WhiteBase }]}>
          <AppText look="note">{strings.startHere}</AppText>
        </View>
      </View>
    </BannerFrame>
  );
}

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  drawing: { position: 'absolute', bottom: 0 },
  turned: { transform: [{ scaleX: -1 }] },
  texts: { width: width(180), gap: down.close, paddingHorizontal: across.edge },
  button: {
    position: 'absolute',
    bottom: width(18),
    minWidth: width(62),
    height: width(28),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: across.close,
    borderRadius: corner.field,
  },
});
