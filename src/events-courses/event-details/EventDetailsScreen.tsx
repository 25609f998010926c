import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { meetingEvents } from '@/foundation/analytics/events/meetings';
import { useUserId } from '@/foundation/here';
import { down } from '@/foundation/look';
import { useLookAgain, useRouteParams } from '@/foundation/navigation/hooks';
import { eventLink } from '@/foundation/share-links';
import { width } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { FavItemTypes, localText } from '@/server/app-types';
import { type EventRecord, readEvent, useEventDetailsHook, useEventReviews } from '@/server/events';
import { eventPicture } from '@/shared/event-card/event-picture';
import { AddEventProgramToFavAction } from '@/shared/favourites/AddEventProgramToFavAction';
import { ProgramFaq } from '@/shared/reviews/ProgramFaq';
import { TitlePage } from '@/shared/title-page/TitlePage';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AfterEvent, useOwnOpinion } from '../after';
import { EventDetailsContext, useEventDetailsContext } from '../contexts';
import { EventDetailsPriceFooter } from './EventDetailsPriceFooter';
import { EventLinkFooter } from './EventLinkFooter';
import {
  EventDetailsAboutComponent,
  EventDetailsGoalsComponent,
  EventDetailsHostComponent,
  EventReviews,
  EventTitleComponent,
} from './EventSections';
import { FooterBar } from '../joining/FooterBar';

/** One event or support group. A push or a link can open another one in the same screen: nothing of the first stays. */
export default function EventDetailsScreen() {
  const { eventItem, eventId } = useRouteParams<'mettingdetails'>();
  const id = eventItem?.id || eventItem?._id || eventId || '';
  return (
    <EventDetailsHoc key={id} eventId={id} listed={eventItem}>
      <EventPage />
    </EventDetailsHoc>
  );
}

interface EventDetailsHocProps {
  eventId: string;
  /** What a list knows of it. */
  listed: Partial<EventRecord> | undefined;
  children: ReactNode;
}

/** Loads the event and gives it to the page. */
function EventDetailsHoc({ eventId, listed, children }: EventDetailsHocProps) {
  const eventItem = useEventDetailsHook(eventId);
  const { data, isError, isPaused, refetch } = eventItem;
  // The patient comes back from the meeting and is asked how it was. A phone that has slept meanwhile would still take
  // what it has for fresh.
  useLookAgain(() => void refetch({ cancelRefetch: false }));
  const eventReviews = useEventReviews(eventId);
  const problem = useSheet<string>();
  // A guest who signs in here keeps the page while it is read again for the patient.
  const [event, setEvent] = useState(data?.event);
  if (data && data.event !== event) setEvent(data.event);
  const isMissing = isError || isPaused;
  const shown = event ?? (listed && readEvent(listed));
  if (!shown) {
    return (
      <AppScreenContainer>
        <AppHeader hideBorder />
        {isMissing ? (
          <LoadProblem
            namesPage
            isOffline={isPaused}
            title={strings.eventNotLoaded}
            hint={strings.eventNotLoadedHint}
            onRetry={() => void refetch()}
          />
        ) : (
          <AppLoading />
        )}
      </AppScreenContainer>
    );
  }
  return (
    <EventDetailsContext
      value={{
        event: shown,
        // Without a connection an old record will do, because joining reads the event again.
        isKnown: Boolean(event) || isMissing,
        eventReviews,
        setError: problem.open,
      }}
    >
      {children}
      <ErrorWindow state={problem} />
    </EventDetailsContext>
  );
}

function EventPage() {
  const { event, isKnown } = useEventDetailsContext();
  const { id, titleV2, cost, image, image_hash, eventType, status } = event;
  const isPatient = Boolean(useUserId());
  const { isLoading, ...opinion } = useOwnOpinion(isPatient ? id : undefined);
  const isJoined = event.isSubscribed || Boolean(opinion.eventSubscriptionId);
  const reviewsSheet = useSharedValue(0);
  const ratingSheet = useSharedValue(0);
  const sessionCard = useOngoingAppointmentHeight();
  const title = localText(titleV2);
  return (
    <View style={styles.screen}>
      <RecedingPage behind={[reviewsSheet, ratingSheet]}>
        <TitlePage
          title={title}
          imageUri={eventPicture(image)}
          blurhash={image_hash}
          share={{
            link: eventLink(id),
            label: strings.shareEvent,
            onPress: () => report(meetingEvents.shared, { title, cost }),
          }}
          beside={<Heart />}
          details={<EventTitleComponent />}
          footer={
            isJoined ? (
              <EventLinkFooter opinion={opinion} />
            ) : isKnown ? (
              <EventDetailsPriceFooter />
            ) : (
              <FooterBar />
            )
          }
        >
          <EventDetailsAboutComponent />
          <EventDetailsGoalsComponent />
          <EventDetailsHostComponent />
          <View style={styles.questions}>
            <ProgramFaq eventId={id} />
          </View>
          <EventReviews animatedValue={reviewsSheet} />
          <View style={{ height: down.far + sessionCard }} />
        </TitlePage>
      </RecedingPage>
      <AfterEvent
        eventId={id}
        // Groups are rated in their chat, and recorded events aren't rated at all.
        isOver={isJoined && !isLoading && eventType === 'live' && status === 'ENDED'}
        opinion={opinion}
        animatedValue={ratingSheet}
      />
    </View>
  );
}

function Heart() {
  const { event } = useEventDetailsContext();
  const problem = useSheet();
  return (
    <View style={styles.heart}>
      <AddEventProgramToFavAction
        id={event.id}
        isFav={event.isFav}
        type={FavItemTypes.events}
        event={event}
        onError={problem.open}
      />
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  heart: {
    width: width(40),
    height: width(40),
    borderRadius: width(20),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  questions: { marginTop: down.edge },
});
