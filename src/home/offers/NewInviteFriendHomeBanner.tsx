/*
 * Shows a one-line banner that leads to the page for inviting friends, but only while the settings
 * turn it on. The settings also bring its text for each language, with the app's own wording as a
 * fallback. The reading direction decides three things together: the gradient, the language of the
 * text and the arrow.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, outline } from '@/ui-kit/icons/draw';
import { gift } from '@/ui-kit/icons/shapes';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CardPlace } from '../rows/CardPlace';

/**
 * Coloured blue because it lies on a white circle, unlike the white arrow on the gradient.
 */
const giftIcon = outline(gift, { color: blue });

/** Invites to tell friends about the service, while the service rewards that. */
export function NewInviteFriendHomeBanner() {
  const navigation = useRootNavigation();
  // From left to right the gradient runs from x 0 to 1, and otherwise from 1 to 0, so the darker
  // blue always lies at the arrow's end.
  const rtl = useRtl();
  const { data: settings } = useAppSettings();
  // Settings that haven't arrived hide the banner as well. This return has to stay below the
  // hooks, which must run in every render.
  if (!settings?.showReferralBanner) return null;
  const open = () => {
    report(homeEvents.referralBannerPressed);
    navigation.navigate('invite_friend');
  };
  return (
    <CardPlace>
      <Touchable activeOpacity={1} onPress={open} style={styles.banner}>
        <LinearGradient
          colors={['#486DF6', '#2C49B8']}
          start={{ x: rtl ? 1 : 0, y: 0 }}
          end={{ x: rtl ? 0 : 1, y: 0 }}
          style={styles.ground}
        />
        <Row alignItems="center" style={styles.row}>
          <View style={styles.circle}>
            <AppIcon icon={giftIcon} size={16} />
          </View>
          <AppText look="note" strong variant="WhiteBase" numberOfLines={1} style={styles.text}>
            {settings.referralBannerText[rtl ? 'ar' : 'en'] || strings.inviteFriendBanner}
          </AppText>
          <AppIcon icon={rtl ? arrowLeft : arrowRight} variant="WhiteBase" variantType="stroke" />
        </Row>
      </Touchable>
    </CardPlace>
  );
}

/**
 * The ground fills the banner and comes before the row in the code, so it is painted behind it.
 * The circle takes both sides from the same width, which keeps it round on any screen.
 */
const styles = StyleSheet.create({
  banner: { height: height(50), justifyContent: 'center' },
  ground: { ...StyleSheet.absoluteFill, borderRadius: corner.box },
  row: { gap: across.close, paddingHorizontal: across.near },
  circle: {
    width: width(32),
    height: width(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: 'white',
  },
  text: { flex: 1 },
});
