import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css, LinearTransition, useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { sumOf } from '@/foundation/text';
import { type ColorName, useColors } from '@/foundation/theme';
import { useAppSettings } from '@/server/account';
import { type CashbackOffer, useActiveCashBack } from '@/server/wallet';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { blueCoinsIcon, grayCoinsIcon } from '../icons';
import { RiyalText } from '../RiyalText';
import { cashbackOf, offered } from './cashback';
import { getDurationLabel } from './duration-label';

/** What the top-up brings into the wallet. `amount` is as it was typed. */
export function WalletPaymentDetails({ amount }: { amount: string }) {
  const offer = useActiveCashBack().data?.data;
  const settings = useAppSettings().data;
  const still = useReducedMotion();
  const cashback = cashbackOf(Number(amount), offer);
  const total = amount ? sumOf(Number(amount), cashback ?? 0) : 0;
  return (
    <>
      <Animated.View layout={still ? undefined : LinearTransition}>
        <VariantView borderVariant="Gray03" style={styles.box}>
          <Line label={strings.amount2} value={amount} />
          {cashback === undefined ? null : (
            <Line label={strings.cashback2} value={cashback} picture={<CashbackPicture />} isRuled />
          )}
          <Line label={strings.total2} value={total} valueVariant="BlueBase" isRuled />
        </VariantView>
      </Animated.View>
      {offer && cashback !== undefined && settings?.appWalletDepositExpirationMS ? (
        <CashbackHint offer={offer} />
      ) : null}
    </>
  );
}

interface LineProps {
  label: string;
  value: string | number;
  valueVariant?: ColorName;
  picture?: ReactNode;
  isRuled?: boolean;
}

const Line = ({ label, value, valueVariant = 'BlackBase', picture, isRuled }: LineProps) => (
  <Row alignItems="center" borderVariant="Gray03" style={[styles.line, isRuled && styles.ruled]}>
    <AppText look="text" variant="GrayBase">
      {label}
    </AppText>
    {picture}
    <View style={styles.gap} />
    {value === '' ? null : (
      <Amount look="text" variant={valueVariant}>
        {value}
      </Amount>
    )}
  </Row>
);

/** Coins that hop into the wallet. */
function CashbackPicture() {
  const still = useReducedMotion();
  return (
    <Animated.View aria-hidden style={still ? null : hopping.coins}>
      <AppIcon icon={blueCoinsIcon} size={24} />
    </Animated.View>
  );
}

function CashbackHint({ offer }: { offer: CashbackOffer }) {
  const rtl = useRtl();
  const { Gray03 } = useColors();
  const durationLabel = getDurationLabel(offer.lifetimeExpirationMS / 1000, rtl);
  return (
    <Row alignItems="center" style={[styles.hint, { backgroundColor: Gray03 }]}>
      <AppIcon icon={grayCoinsIcon} size={20} />
      <RiyalText
        look="note"
        variant="Black02"
        template={durationLabel ? strings.cashbackHint : strings.cashbackHintWithoutEnd}
        values={{ percentage: offered(offer), durationLabel }}
        style={styles.words}
      />
    </Row>
  );
}

const hopping = css.create({
  coins: {
    animationName: css.keyframes({
      '0%': { transform: [{ translateY: 0 }] },
      '10%': { transform: [{ translateY: -4 }] },
      '20%': { transform: [{ translateY: 0 }] },
      '100%': { transform: [{ translateY: 0 }] },
    }),
    animationDuration: '2.4s',
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  },
});

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge },
  line: { minHeight: tall.row, gap: across.close },
  ruled: { borderTopWidth: 1 },
  gap: { flex: 1 },
  hint: { gap: across.close, borderRadius: corner.box, padding: across.near },
  words: { flex: 1 },
});
