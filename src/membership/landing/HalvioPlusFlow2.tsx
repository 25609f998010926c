/*
 * Serves two kinds of patient with one page, switched by `isHalvioPlusSubscribed`. Without a
 * membership there are the saving, the payment marks and the subscribe button; a member gets a
 * greeting, the end date, an active mark and the button that ends it. The plan, its price and its
 * benefits come from `data`, but the former price and the saving are worked out from
 * `halvioPlusPrice`, so the caller has to pass two that agree. No state is kept here: both buttons
 * call back to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { type HalvioPlusUsage } from '@/server/membership';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { BenefitRow, FreeSessionsNote } from '../Benefits';
import { GiftIcon } from '../icons';
import { getHalvioPlusPlanDetails } from '../plan-labels';
import { NewPaymentMethods } from './NewPaymentMethods';
import { FormerPrice, LandingFrame, type LandingPageProps, SavingBadge, Subscribe } from './pieces';

interface HalvioPlusFlow2Props extends LandingPageProps {
  isHalvioPlusSubscribed: boolean;
  /** The member's own. */
  data: Partial<HalvioPlusUsage>;
  /**
   * Called straight from the button's press, with no question to the member in between.
   */
  onUnsubscribe: () => void;
  /**
   * Shows the ending button as busy. The caller owns it and must set it back after a failed
   * attempt, or the button goes on loading.
   */
  deletingHalvioPlusLoading: boolean;
}

/** The patient's plan: what it costs and gives. Members see until when, and can end it. */
export function HalvioPlusFlow2(props: HalvioPlusFlow2Props) {
  const { halvioPlusPrice, onAction, isHalvioPlusSubscribed, data } = props;
  // Taken as a plain colour because `ActionButton` is given colours for its text and its loading
  // sign, where the text components are given a variant's name.
  const { RedBase } = useColors();
  return (
    <LandingFrame
      isBlue
      title={<HalvioPlusFlow2TitleSection />}
      footer={
        isHalvioPlusSubscribed ? (
          <ActionButton
            kind="secondary"
            textColor={RedBase}
            loadingBtnColor={RedBase}
            btnText={strings.endPlusSubC}
            isLoading={props.deletingHalvioPlusLoading}
            onPress={props.onUnsubscribe}
          />
        ) : (
          <Subscribe onAction={onAction} />
        )
      }
    >
      {isHalvioPlusSubscribed ? (
        <AppText look="text" variant="white" textAlign="center">
          {strings.enjoySubscription}
        </AppText>
      ) : null}
      <HalvioPlusFlow2ContentSection {...{ halvioPlusPrice, isHalvioPlusSubscribed, data }} />
      {isHalvioPlusSubscribed ? null : <NewPaymentMethods withTamara customStyle={styles.marks} />}
    </LandingFrame>
  );
}

const HalvioPlusFlow2TitleSection = () => (
  <AppHeader hideBorder colorFont="white" title={strings.halvioPlus} />
);

type ContentProps = Pick<HalvioPlusFlow2Props, 'halvioPlusPrice' | 'isHalvioPlusSubscribed' | 'data'>;

function HalvioPlusFlow2ContentSection({ halvioPlusPrice, isHalvioPlusSubscribed, data }: ContentProps) {
  const rtl = useRtl();
  const language = useLang();
  const plan = data.subscriptionId?.plan;
  // Without a plan, or with a price of 0, both cards are left out, while the title and the
  // footer's button stay. Only the plan may be missing: `price` is read from it without a check.
  if (!plan?.price.newPrice) return null;
  // A patient who isn't subscribed gets no end date even if `data` carries one. Without a date,
  // the former price takes its place below, and that in turn is empty when there is no saving.
  const end = isHalvioPlusSubscribed ? data.patientHalvioPlusEndDate : undefined;
  // The plan's own label comes first; if it is empty in the current language, the text for 12
  // months stands in. Benefits marked `isConsultants` are skipped, and a GOLD plan gets the note
  // on free sessions after the others. Each label is also its row's key, so labels within a plan
  // must differ.
  return (
    <>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        <Row alignItems="center" style={styles.plan}>
          <AppIcon icon={GiftIcon} size={73} />
          <View style={styles.words}>
            <AppText look="text">
              {plan.expirationLabel[language] || strings.formatString(strings.monthWithVal, { val: 12 })}
            </AppText>
            <Row>
              <Amount look="subject">{plan.price.newPrice}</Amount>
            </Row>
            {end ? (
              <AppText look="note" variant="Black02">
                {`${strings.yourPlanWillEnd} ${formatDate(end, 'DD MMM YYYY')}`}
              </AppText>
            ) : (
              <FormerPrice price={halvioPlusPrice} />
            )}
          </View>
          <View style={styles.badge}>
            {isHalvioPlusSubscribed ? (
              <StatusPill look="done">{strings.active}</StatusPill>
            ) : (
              <SavingBadge price={halvioPlusPrice} />
            )}
          </View>
        </Row>
      </VariantView>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={[styles.card, styles.benefits]}>
        {getHalvioPlusPlanDetails(plan, rtl).map(({ label, isConsultants }) =>
          isConsultants ? null : <BenefitRow key={label}>{label}</BenefitRow>,
        )}
        {plan.type === 'GOLD' ? <FreeSessionsNote /> : null}
      </VariantView>
    </>
  );
}

/**
 * `marks` removes the strip's side margin, since the frame already pads its contents, and gives it
 * a white ground, without which the blue gradient would show through. `badge` keeps to the top of
 * a row that otherwise centres its children.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  plan: { gap: across.near },
  words: { flex: 1, gap: down.tight },
  badge: { alignSelf: 'flex-start' },
  benefits: { gap: down.edge },
  marks: { marginHorizontal: 0, marginTop: down.close, backgroundColor: 'white' },
});
