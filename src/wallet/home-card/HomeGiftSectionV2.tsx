import { StyleSheet, View } from 'react-native';
import Animated, { css, type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { giftEvents } from '@/foundation/analytics/events/wallet';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation, useIsInFront } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { giftIcon, firstHand, HEIGHT, secondHand, spark, WIDTH } from './hands';

interface HomeGiftSectionV2Props {
  /** The hands only move while they are in sight. */
  isInSight: boolean;
  /** True if the home tab has shown a problem, and the card must not open anything. */
  showErrorModal: () => boolean;
}

/** Invites the patient to send a gift of money. */
export default function HomeGiftSectionV2({ isInSight, showErrorModal }: HomeGiftSectionV2Props) {
  const navigation = useRootNavigation();
  const rtl = useRtl();
  const press = () => {
    report(giftEvents.cardPressed);
    if (!showErrorModal()) navigation.navigate('giftedFromHalvio');
  };
  return (
    <Touchable activeOpacity={0.9} onPress={press}>
      <VariantView variant="Blue03" style={styles.panel}>
        <View style={[styles.hands, rtl ? styles.left : styles.right]}>
          <HandAnimationBanner isInSight={isInSight} />
        </View>
        <View style={[styles.texts, rtl && styles.fromRight]}>
          <Row alignItems="center" style={styles.line}>
            <AppIcon icon={giftIcon} size={24} />
            <AppText size={14} style={styles.fill}>
              {strings.becauseTheirHappinessIsExtremely}
            </AppText>
          </Row>
          <AppText size={16} weight="700">
            {strings.halvioAllowYou}
          </AppText>
          <Row style={styles.line}>
            <VariantView variant="BlueBase" style={styles.pill}>
              <Row alignItems="center" style={styles.line}>
                <AppText size={13} weight="500" variant="WhiteBase">
                  {strings.giftingAFriend}
                </AppText>
                <AppIcon
                  icon={rtl ? arrowLeft : arrowRight}
                  size={15}
                  variant="WhiteBase"
                  variantType="stroke"
                />
              </Row>
            </VariantView>
          </Row>
        </View>
      </VariantView>
    </Touchable>
  );
}

const side = { width: width(WIDTH * 0.8), height: width(HEIGHT * 0.8) };

/** Two hands that part and meet again, with a spark between them whenever they touch. */
function HandAnimationBanner({ isInSight }: { isInSight: boolean }) {
  const isFocused = useIsInFront();
  const isStill = useReducedMotion();
  const isMoving = isInSight && isFocused && !isStill;
  const parts = [
    { art: spark, motion: moves.spark },
    { art: firstHand, motion: moves.first },
    { art: secondHand, motion: moves.second },
  ];
  return (
    <View aria-hidden style={side}>
      {parts.map(({ art, motion }) => (
        <Animated.View key={art} style={[StyleSheet.absoluteFill, isMoving && motion]}>
          <SvgMarkup xml={art} {...side} />
        </Animated.View>
      ))}
    </View>
  );
}

const apart = width(20);

const parting = (distance: number) => {
  const together = { transform: [{ translateX: 0 }, { translateY: 0 }] };
  return css.keyframes({
    from: together,
    '50%': { transform: [{ translateX: distance }, { translateY: distance }] },
    to: together,
  });
};

const flashing = css.keyframes({
  from: { opacity: 1 },
  '3%': { opacity: 1 },
  '6%': { opacity: 0 },
  '94%': { opacity: 0 },
  '97%': { opacity: 1 },
  to: { opacity: 1 },
});

/** Plays once quickly, to be noticed, and then slowly without end. */
const twice = (keyframes: ReturnType<typeof css.keyframes>) =>
  ({
    animationName: [keyframes, keyframes],
    animationDuration: ['2s', '4s'],
    animationDelay: ['0s', '2s'],
    animationIterationCount: [1, 'infinite'],
    animationTimingFunction: 'ease-in-out',
  }) satisfies CSSAnimationProperties;

const moves = css.create({
  first: twice(parting(-apart)),
  second: twice(parting(apart)),
  spark: twice(flashing),
});

const styles = StyleSheet.create({
  panel: {
    minHeight: height(150),
    justifyContent: 'center',
    padding: across.edge,
    borderRadius: corner.box,
    overflow: 'hidden',
  },
  hands: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { left: 0 },
  right: { right: 0 },
  // The hands need the other half.
  texts: { gap: down.close, width: '58%' },
  fromRight: { alignSelf: 'flex-end' },
  line: { gap: across.close },
  fill: { flex: 1 },
  pill: { borderRadius: corner.round, paddingHorizontal: across.near, paddingVertical: down.tight },
});
