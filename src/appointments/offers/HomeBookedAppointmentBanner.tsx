/*
 * Shows a session that is held for the patient as a folding banner on home, and leads on to
 * payment. The outer component gives the consultant's picture and the texts to the banner, and
 * receives from it the function that folds it, which becomes the action of the later button. The
 * inner one looks up the purchase for the session, takes the price from it and counts down to the
 * end of the hold. Time left and a purchase are both needed before the patient can continue.
 */
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { sessionStart } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { countdownLabel, formatDate, sessionLength } from '@/foundation/text';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { calendarDateIcon, calendarTimeIcon, durationIcon } from '../card/icons';
import { uniqueIdIcon } from '../details/icons';
import { useOfferSeconds } from './countdown';
import { type HeldAppointment, useFirstTotal, useHeldPurchase } from './held-session';
import { OfferBanner } from './OfferBanner';
import { OfferButtons } from './OfferButtons';

interface HomeBookedAppointmentBannerProps {
  treatmentPlanBannerHeight: SharedValue<number>;
  BookedAppointment: HeldAppointment;
}

export const HomeBookedAppointmentBanner = ({
  treatmentPlanBannerHeight,
  BookedAppointment,
}: HomeBookedAppointmentBannerProps) => (
  <OfferBanner
    picture={BookedAppointment.consultant.profile_image}
    blurhash={BookedAppointment.consultant.profile_image_hash}
    title={strings.thankYouOnJourney}
    subtitle={strings.thankYouOnJourneyMessage}
    treatmentPlanBannerHeight={treatmentPlanBannerHeight}
  >
    {(fold) => <BookedAppointmentBanner BookedAppointment={BookedAppointment} onLaterPressed={fold} />}
  </OfferBanner>
);

interface BookedAppointmentBannerProps {
  BookedAppointment: HeldAppointment;
  onLaterPressed: () => void;
}

/** A held session: when it is, what it costs, and how long the patient has to confirm it. */
function BookedAppointmentBanner({ BookedAppointment, onLaterPressed }: BookedAppointmentBannerProps) {
  const { appointment, endDate } = BookedAppointment;
  const navigation = useRootNavigation();
  const rtl = useRtl();
  // Feeds both the label on the tab and the continue button: once it reaches 0 the button is
  // disabled, even if the purchase has been loaded.
  const left = useOfferSeconds(endDate);
  // A missing duration counts as 0, so that `sessionLength` gets a number.
  const { duration = 0, uniqueID } = appointment;
  // May be undefined. The date and the time are then empty, but their icons stay and the other two
  // items keep their places.
  const start = sessionStart(appointment);
  // The same object gives the price shown here and the parameters of the payment page. Until it is
  // there, no price is drawn and `onContinue` does nothing.
  const { purchase, isLoading } = useHeldPurchase(BookedAppointment, rtl);
  // Compared with undefined further down, not tested for truth, so a price of 0 is still shown.
  const price = useFirstTotal(purchase);
  return (
    <View>
      <View style={styles.outer}>
        <VariantView variant="Support-3/Base" style={styles.tab}>
          <AppText look="tiny" variant="white" textAlign="left">
            {countdownLabel(left)}
          </AppText>
        </VariantView>
        <Row alignItems="center" borderVariant="Support-3/Base" style={styles.box}>
          <View style={styles.details}>
            <Row style={styles.line}>
              <ItemComponent
                icon={calendarDateIcon}
                title={start === undefined ? '' : formatDate(start, 'DD MMM YYYY')}
              />
              <ItemComponent icon={durationIcon} title={sessionLength(duration)} />
            </Row>
            <Row style={styles.line}>
              <ItemComponent
                icon={calendarTimeIcon}
                title={start === undefined ? '' : formatDate(start, 'h:mm A')}
              />
              <ItemComponent icon={uniqueIdIcon} title={uniqueID ?? ''} />
            </Row>
          </View>
          {price === undefined ? null : <Amount weight="700">{price}</Amount>}
        </Row>
      </View>
      <OfferButtons
        isReady={left > 0 && Boolean(purchase)}
        isLoading={isLoading}
        onLaterPressed={onLaterPressed}
        onContinue={() => purchase && navigation.navigate('payment-screen', purchase)}
      />
    </View>
  );
}

/**
 * Each item takes an equal share of its line, which puts the time under the date and the id under
 * the duration. The title may shrink, so a long one wraps beside its icon instead of pushing the
 * neighbour away.
 */
const ItemComponent = ({ icon, title }: { icon: string; title: string }) => (
  <Row alignItems="center" style={styles.item}>
    <AppIcon icon={icon} size={20} />
    <AppText look="note" style={styles.word}>
      {title}
    </AppText>
  </Row>
);

/**
 * The tab begins at `down.edge` and the box half a tab lower, at `down.edge + 12`, so the upper
 * border of the box runs behind the middle of the tab. Both places use this constant and must keep
 * doing so. The `zIndex` is needed because the box comes later in the tree and would otherwise be
 * drawn over the tab.
 */
const TAB = 24;

const styles = StyleSheet.create({
  outer: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.edge + TAB / 2 },
  tab: {
    position: 'absolute',
    zIndex: 1,
    top: down.edge,
    left: across.edge + across.near,
    height: TAB,
    justifyContent: 'center',
    paddingHorizontal: across.close,
    borderRadius: corner.field,
  },
  box: {
    borderWidth: 1,
    borderRadius: corner.box,
    gap: across.close,
    paddingHorizontal: across.near,
    paddingTop: down.apart,
    paddingBottom: down.edge,
  },
  details: { flex: 1, gap: down.near },
  line: { gap: across.close },
  item: { flex: 1, gap: across.tight },
  word: { flexShrink: 1 },
});
