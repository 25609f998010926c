import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { readEventAnew, seatsLeft } from '@/server/events';
import { isPaidByPlus, useHalvioPlusSubscription } from '@/server/membership';
import { numberOfSeatsGroupTherapy } from '@/shared/event-card/icons';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useEventDetailsContext } from '../contexts';
import { hasBegun } from './event-times';
import { FooterBar } from '../joining/FooterBar';
import { OfferPrice } from '../joining/OfferPrice';
import { isGroup, useBookEvent } from './use-book-event';
import { useMeetingLink } from './use-meeting-link';

/** What the event costs, how many places are left, and the way to join it. */
export function EventDetailsPriceFooter() {
  const { event } = useEventDetailsContext();
  const { data: usage } = useHalvioPlusSubscription(isGroup(event));
  const isWithPlus = isGroup(event) && event.cost > 0 && isPaidByPlus(usage?.groupsCount);
  const seats = seatsLeft(event);
  const hasChat = isGroup(event) && event.isInsideApp;
  return (
    <FooterBar note={hasChat && seats !== 0 ? strings.groupSeesName : undefined}>
      <View style={styles.facts}>
        {event.cost > 0 && !isWithPlus ? (
          <AppText look="note" variant="Black02">
            {strings.priceBeforeVat}
          </AppText>
        ) : null}
        <OfferPrice
          isWithPlus={isWithPlus}
          price={event.cost}
          oldPrice={event.oldCost}
          free={strings.free2}
        />
        {isGroup(event) && seats !== undefined ? (
          <Row alignItems="center" style={styles.line}>
            <AppIcon icon={numberOfSeatsGroupTherapy} size={20} />
            <AppText look="note" variant="Black02" style={styles.words}>
              {seats ? `${seats} ${strings.seatsLeft}` : strings.sorryNoSeatsLeft}
            </AppText>
          </Row>
        ) : null}
      </View>
      {seats === 0 ? null : <JoinButton />}
    </FooterBar>
  );
}

function JoinButton() {
  const { event, setError } = useEventDetailsContext();
  const { join, isJoining } = useBookEvent(event.id, setError);
  const { open, isOpening } = useMeetingLink(event.link, async () => (await readEventAnew(event.id)).link);
  // Nobody has to join an open meeting.
  const isOpenMeeting = !event.cost && !isGroup(event);
  const press = () => {
    if (isGroup(event) && hasBegun(event)) return setError(strings.subscriptionEnded);
    if (isOpenMeeting) return void open();
    return join();
  };
  return (
    <ActionButton
      btnText={isOpenMeeting ? strings.linkOfMeeting : strings.joinNow}
      isLoading={isJoining || isOpening}
      onPress={press}
      btnStyle={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  facts: { flex: 1, gap: down.tight },
  line: { gap: across.tight },
  words: { flexShrink: 1 },
  button: { width: width(183) },
});
