import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { companyOfferEvents } from '@/foundation/analytics/events/business';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { CardPlace } from '@/home/rows/CardPlace';
import { useAppSettings } from '@/server/account';
import { localText } from '@/server/app-types';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { openBusiness } from '../open-business';
import { offerIcon } from './icons';

/** The offer for employees as one row of the home. */
export default function HalvioBusinessBanner() {
  const { data: settings, isPaused, isError } = useAppSettings();
  const rtl = useRtl();
  if (!settings) return isPaused || isError ? null : <Loading />;
  if (!settings.allowHalvioBusiness) return null;
  const open = () => {
    report(companyOfferEvents.bannerPressed);
    openBusiness();
  };
  return (
    <CardPlace>
      <Touchable activeOpacity={0.7} onPress={open}>
        <VariantView variant="Blue03" borderVariant="Blue03" style={styles.card}>
          <Row alignItems="center" style={styles.row}>
            <VariantView variant="WhiteBase" style={styles.circle}>
              <AppIcon icon={offerIcon} />
            </VariantView>
            <View style={styles.texts}>
              <AppText look="text" strong variant="BlueBase">
                {localText(settings.halvioBusinessTitle)}
              </AppText>
              <AppText look="note" variant="BlueBase">
                {localText(settings.halvioBusinessBody).trim()}
              </AppText>
            </View>
            <AppIcon icon={rtl ? arrowLeft : arrowRight} variant="BlueBase" variantType="stroke" />
          </Row>
        </VariantView>
      </Touchable>
    </CardPlace>
  );
}

const Loading = () => (
  <CardPlace>
    <VariantView aria-busy variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
      <Row alignItems="center" style={styles.row}>
        <AppShimmerPlaceholder width={width(40)} height={width(40)} style={styles.circle} />
        <View style={styles.texts}>
          <Row>
            <AppShimmerPlaceholder width="50%" height={22} style={styles.bar} />
          </Row>
          <Row>
            <AppShimmerPlaceholder width="90%" height={18} style={styles.bar} />
          </Row>
        </View>
      </Row>
    </VariantView>
  </CardPlace>
);

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  row: { gap: across.close },
  circle: {
    width: width(40),
    height: width(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  texts: { flex: 1, gap: down.tight },
  bar: { borderRadius: corner.field },
});
