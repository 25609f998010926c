import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { usePaymentContext } from '../payment-context';
import { useRtl } from '@/foundation/language';
import { across, corner, down, lift, TOUCH } from '@/foundation/look';
import { phoneWidth, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { copyIcon } from '@/ui-kit/icons/rows';
import { useCopying } from '@/ui-kit/rows/CopyButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useFirstTimePromo } from './use-first-time-promo';

/** Offers the code for the first session: at the lower edge of home, or between the sections of the payment. */
export const FirstTimePromoCode = ({ isInCheckout = false }) =>
  isInCheckout ? <OfferInCheckout /> : <Offer />;

function OfferInCheckout() {
  const { selectedPackage, program } = usePaymentContext();
  return <Offer isInline isUnwanted={Boolean(program) || (selectedPackage?.numberOfAppointments ?? 1) > 1} />;
}

function Offer({ isInline = false, isUnwanted = false }: { isInline?: boolean; isUnwanted?: boolean }) {
  const offer = useFirstTimePromo();
  const dispatch = useAppDispatch();
  const rtl = useRtl();
  if (!offer || isUnwanted) return null;
  const { code, amount, duration } = offer;
  return (
    <Animated.View
      entering={FadeIn}
      // Between other sections it would lie over those that take its place.
      exiting={isInline ? undefined : FadeOut.duration(700).delay(500)}
      style={isInline ? styles.inline : styles.floating}
    >
      <VariantView
        variant="white"
        borderVariant="Gray03"
        style={[styles.card, isInline ? styles.bordered : lift.menu]}
      >
        <Row
          alignItems="center"
          style={[styles.text, rtl ? { paddingLeft: TOUCH } : { paddingRight: TOUCH }]}
        >
          <VariantView variant="Blue03" style={styles.badge}>
            <AppText look="note" strong variant="BlueBase">{`${amount}%`}</AppText>
          </VariantView>
          <AppText look="text" style={styles.words}>
            {strings.formatString(strings.firstAppointmentDiscount, amount, duration)}
          </AppText>
        </Row>
        <Code code={code} />
        <View style={[styles.close, rtl ? { left: across.near } : { right: across.near }]}>
          <AppPressableIcon
            type="close"
            touchableProps={{ accessibilityLabel: strings.hideOffer }}
            onPress={() => dispatch(setSnackBarStatus({ firstPromoCodeUserDisable: true }))}
          />
        </View>
      </VariantView>
    </Animated.View>
  );
}

function Code({ code }: { code: string }) {
  const rtl = useRtl();
  const [isCopied, copy] = useCopying(code);
  return (
    <View>
      <Touchable
        activeOpacity={0.7}
        aria-label={`${strings.copy}: ${code}`}
        onPress={() => {
          vibrate();
          copy();
        }}
      >
        <VariantView variant="white" borderVariant="BlueBase" style={styles.code}>
          <AppText look="text" strong variant="BlueBase">
            {code}
          </AppText>
          <AppIcon icon={copyIcon} size={18} variant="BlueBase" variantType="stroke" />
        </VariantView>
      </Touchable>
      <AppToolTip show={isCopied} style={rtl ? styles.tipAtLeft : null} />
    </View>
  );
}

const BADGE = width(40);

const styles = StyleSheet.create({
  inline: { marginTop: down.near },
  floating: { ...phoneWidth, padding: across.edge },
  card: { borderRadius: corner.box, padding: across.near, gap: down.near },
  bordered: { borderWidth: 1 },
  text: { gap: across.near },
  words: { flex: 1 },
  badge: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: across.close,
    minHeight: TOUCH,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: corner.box,
  },
  close: { position: 'absolute', top: down.near },
  // Where the text above has ended.
  tipAtLeft: { left: 0, right: undefined },
});
