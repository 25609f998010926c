import { StyleSheet, View } from 'react-native';
import Animated, { css, type SharedValue, useReducedMotion } from 'react-native-reanimated';
import { across, corner, down, tall } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useGuestStep } from '@/shared/guest-step';
import { picture } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { GiftModal } from '@/wallet';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { SoftBackdrop } from '../reassurance/SoftBackdrop';
import { CardPlace } from './CardPlace';

interface HomeGiftSectionProps {
  /** Receives how far the sheet is open, for the page behind it. */
  translateYGiftModal?: SharedValue<number>;
}

/** Invites to a gift of money, which is sent from a sheet over the page. */
export function HomeGiftSection({ translateYGiftModal }: HomeGiftSectionProps) {
  const gift = useSheet();
  const open = useGuestStep(() => gift.open());
  const still = useReducedMotion();
  return (
    <CardPlace>
      <View style={styles.place}>
        <View style={styles.card}>
          <SoftBackdrop colors={['#E9EDFE', '#E0F5FB']} />
          <AppText accessibilityRole="header" size={16} weight="700" textAlign="center">
            {strings.happinessIsImportant}
          </AppText>
          <AppText look="note" textAlign="center">
            {strings.HalvioAllowsGifts}
          </AppText>
          <Touchable
            activeOpacity={0.7}
            hitSlop={{ top: 32, bottom: 16, left: 32, right: 32 }}
            onPress={open}
          >
            <VariantView variant="BlueBase" style={styles.button}>
              <AppText size={14} variant="WhiteBase">
                {strings.giftFriend}
              </AppText>
            </VariantView>
          </Touchable>
        </View>
        <Animated.View aria-hidden style={[styles.present, !still && moving.swinging]}>
          <SvgMarkup xml={present} width={SIDE} height={SIDE} />
        </Animated.View>
        {gift.visible ? (
          <SheetPart state={gift}>
            <GiftModal {...gift} translateYGiftModal={translateYGiftModal} />
          </SheetPart>
        ) : null}
      </View>
    </CardPlace>
  );
}

const present = picture(
  80,
  80,
  '<path fill="#91A7FA" d="M14 36h52v32a6 6 0 0 1-6 6H20a6 6 0 0 1-6-6z"/><rect fill="#486DF6" x="9" y="24" width="62" height="15" rx="4"/><path fill="#FFC145" d="M35 24h10v50H35z"/><path stroke="#FFC145" stroke-width="5" d="M40 23C34 23 21 21 21 13c0-9 15-8 19 10 4-18 19-19 19-10 0 8-13 10-19 10z"/>',
);

const SIDE = height(80);
/** The present looks out over the card's upper edge. */
const ABOVE = height(15);

const swing = css.keyframes({
  from: { transform: [{ rotate: '0deg' }] },
  '25%': { transform: [{ rotate: '-8deg' }] },
  '75%': { transform: [{ rotate: '8deg' }] },
  to: { transform: [{ rotate: '0deg' }] },
});

const moving = css.create({
  swinging: {
    animationName: swing,
    animationDuration: '1s',
    animationIterationCount: 2,
    animationTimingFunction: 'ease-in-out',
  },
});

const styles = StyleSheet.create({
  place: { paddingTop: ABOVE },
  card: {
    alignItems: 'center',
    gap: down.close,
    paddingTop: SIDE - ABOVE + down.near,
    paddingBottom: down.edge,
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
    overflow: 'hidden',
  },
  present: { position: 'absolute', top: 0, alignSelf: 'center', pointerEvents: 'none' },
  button: {
    minHeight: tall.chip,
    justifyContent: 'center',
    marginTop: down.tight,
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
  },
});
