/*
 * Provides the parts that the landing pages are put together from: a frame with a fixed title,
 * scrolling contents and a fixed footer, and pieces for the price, the saving and subscribing. One
 * calculation, `savingOf`, decides both whether a former price is drawn and what the badge says,
 * so the two appear and vanish together. A page passes its price to the pieces and places them in
 * the frame. Nothing is fetched here, and a press goes to the page's `onAction`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { Amount } from '@/shared/price/Amount';
import { opensTerms } from '@/shared/terms-link';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Riyals. */
export type HalvioPlusPrice = { newPrice: number; oldPrice: number };

export interface LandingPageProps {
  halvioPlusPrice: HalvioPlusPrice;
  /** Called by the button that subscribes. */
  onAction?: () => void;
}

/** How much less the membership costs than before, in percent. Nothing without a former price. */
export function savingOf({ newPrice, oldPrice }: HalvioPlusPrice) {
  // From 300 to 250 this is 50 / 300 = 16.67 percent, rounded to 17. A former price of 0 divides
  // by zero and gives no finite number, so the value may only be used after the check that
  // follows.
  const saving = Math.round(((oldPrice - newPrice) / oldPrice) * 100);
  // A saving below half a percent counts as none: from 1000 to 996 is 0.4, which rounds to 0. A
  // result is therefore at least 1, and callers can simply test whether it is truthy.
  return oldPrice > newPrice && saving > 0 ? saving : undefined;
}

/** What a membership costs now, what it is for, and what it cost before. */
export function Prices({ price, period }: { price: HalvioPlusPrice; period: string }) {
  return (
    <View style={styles.prices}>
      <Row alignItems="center" style={styles.price}>
        <Amount look="headline">{price.newPrice}</Amount>
        <AppText look="text" variant="Black02">
          {period}
        </AppText>
      </Row>
      <FormerPrice price={price} />
    </View>
  );
}

/**
 * Uses the saving only as a yes or no, so a former price that is equal, lower or barely higher
 * than the new one isn't drawn.
 */
export const FormerPrice = ({ price }: { price: HalvioPlusPrice }) =>
  savingOf(price) ? (
    <Row>
      <Amount isFormer look="note" weight="400" variant="Black02">
        {price.oldPrice}
      </Amount>
    </Row>
  ) : null;

export const Badge = ({ children }: { children: string }) => (
  <VariantView variant="Green02" style={styles.badge}>
    <AppText look="tiny" weight="500">
      {children}
    </AppText>
  </VariantView>
);

export function SavingBadge({ price }: { price: HalvioPlusPrice }) {
  const saving = savingOf(price);
  // The number goes into the text as `number`, without a percent sign; that has to come from
  // `savePercentage`.
  return saving ? <Badge>{strings.formatString(strings.savePercentage, { number: saving })}</Badge> : null;
}

interface LandingFrameProps {
  /** The upper part of the page is blue and fades into white. */
  isBlue?: boolean;
  /** Stands still above the contents. */
  title: ReactNode;
  children: ReactNode;
  footer: ReactNode;
}

/** A page that presents the membership: its title, what it gives, and the button at the foot. */
export function LandingFrame({ isBlue, title, children, footer }: LandingFrameProps) {
  const { top, bottom } = useCustomInsets();
  // Adds the height that the store reports for the ongoing appointment to the usual edge, so the
  // contents can be scrolled up by that much more.
  const paddingBottom = down.edge + useOngoingAppointmentHeight();
  // The top inset pads the upper part and not the page, so the gradient, which fills that part,
  // also reaches behind the status bar. The gradient has to come first, because later siblings are
  // drawn over it. The footer adds the bottom inset to its own padding; `paddingBottom` takes
  // precedence there over the `paddingVertical` in its style.
  return (
    <VariantView variant="WhiteBase" style={styles.page}>
      <View style={[styles.upper, { paddingTop: top }]}>
        {isBlue ? <LinearGradient colors={['#2970FF', '#E9F0FF']} style={StyleSheet.absoluteFill} /> : null}
        {title}
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.contents, { paddingBottom }]}
        >
          {children}
        </ScrollView>
      </View>
      <VariantView
        variant="WhiteBase"
        borderVariant="Gray03"
        style={[styles.footer, { paddingBottom: down.edge + bottom }]}
      >
        <View style={styles.column}>{footer}</View>
      </VariantView>
    </VariantView>
  );
}

/** The button that subscribes, and what is accepted by it. */
export const Subscribe = ({ onAction }: Pick<LandingPageProps, 'onAction'>) => (
  <>
    <ActionButton btnText={strings.subscribeNow} onPress={onAction} />
    <AppText look="note" variant="Black02" textAlign="center">
      {strings.plusApprovalPart1}
      <AppText accessibilityRole="link" variant="BlueBase" {...opensTerms}>
        {strings.termsAndConditions}
      </AppText>
    </AppText>
  </>
);

/**
 * `price` may wrap, so a long period moves below the amount when the row is too narrow for both.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  upper: { flex: 1 },
  contents: { ...phoneWidth, padding: across.edge, gap: down.edge },
  footer: { borderTopWidth: 1, padding: across.edge, paddingVertical: down.edge },
  column: { ...phoneWidth, gap: down.near },
  prices: { gap: down.tight },
  price: { flexWrap: 'wrap', gap: across.tight },
  badge: { paddingHorizontal: across.close, paddingVertical: down.tight, borderRadius: corner.round },
});
