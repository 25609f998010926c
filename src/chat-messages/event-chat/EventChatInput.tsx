import { useEventChatContext } from '@/chat-messages/event-chat/event-chat-context';
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { usePatient } from '@/foundation/here';
import { presentSupport } from '@/foundation/support-messenger';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type EventRecord } from '@/server/events';
import { sendFullStorySessionUrlToIntercom } from '@/server/session';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { MessageInput } from '../MessageInput';

/** The clock time as the event gives it, wherever the patient is. */
export function eventStart({ eventDate, eventTime }: Pick<EventRecord, 'eventDate' | 'eventTime'>) {
  const { startDate } = eventDate;
  const { startTime } = eventTime;
  if (!startDate || !startTime) return '';
  return formatDate(`${startDate}T${startTime}`, 'YYYY-MM-DD hh:mm A');
}

/** Where the patient writes while the event runs, and why not at other times. */
export function EventChatInput() {
  const { isFired, status, eventQuery } = useEventChatContext();
  const name = usePatient()?.name;
  if (isFired) return <Removed />;
  if (status === 'PENDING') {
    const event = eventQuery.data?.event;
    return (
      <Bar>
        <Line>{strings.eventStartsAt}</Line>
        <AppText look="text" weight="700" textAlign="center">
          {event ? eventStart(event) : ''}
        </AppText>
      </Bar>
    );
  }
  if (status === 'ENDED') {
    return (
      <Bar>
        <Line>{strings.eventEnded}</Line>
      </Bar>
    );
  }
  // The whole group sees it.
  return <MessageInput updateTyping={ignoreTyping} hint={name ? strings.writeAs(name) : undefined} />;
}

/** A group doesn't show who is typing. */
const ignoreTyping = () => {};

function Removed() {
  const openSupport = () => {
    sendFullStorySessionUrlToIntercom();
    void presentSupport('messages');
  };
  return (
    <Bar>
      <Touchable activeOpacity={0.7} onPress={openSupport} style={styles.removed}>
        <Line>
          {`${strings.firedMessage} `}
          <AppText look="text" weight="700" variant="BlueBase" style={styles.link}>
            {strings.contactCustomerService}
          </AppText>
        </Line>
      </Touchable>
    </Bar>
  );
}

const Bar = ({ children }: { children: ReactNode }) => (
  <LiveView aria-live="polite">
    <VariantView variant="Gray03" style={styles.bar}>
      {children}
    </VariantView>
  </LiveView>
);

const Line = ({ children }: { children: ReactNode }) => (
  <AppText look="text" textAlign="center">
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  bar: {
    minHeight: height(72),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
  },
  removed: { maxWidth: width(266) },
  link: { textDecorationLine: 'underline' },
});
