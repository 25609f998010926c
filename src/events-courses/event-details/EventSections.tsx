import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type EventRecord } from '@/server/events';
import { type ShownReview } from '@/server/reviews';
import { ProgramReviewItem } from '@/shared/reviews/ProgramReviewItem';
import { ReviewLoadingComponent } from '@/shared/reviews/ReviewLoadingComponent';
import { GoalItem } from '@/shared/title-page/GoalItem';
import { PageSection } from '@/shared/title-page/PageSection';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { videoSvg } from '@/ui-kit/icons/contact';
import { dateEventIcon } from '@/ui-kit/icons/schedule';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useEventDetailsContext } from '../contexts';
import { hoursLabel, startOf } from './event-times';

/** On the title's card: when the event is, and that it takes place online. */
export function EventTitleComponent() {
  const { event } = useEventDetailsContext();
  const start = startOf(event);
  return (
    <Row style={styles.facts}>
      {start ? (
        <Fact icon={dateEventIcon} title={formatDate(start, 'D MMMM YYYY')} note={hoursLabel(event)} />
      ) : null}
      {event.isZoomMeeting ? (
        <Fact icon={videoSvg} title={strings.eventOnline} note={strings.zoomMeet} />
      ) : null}
    </Row>
  );
}

const Fact = ({ icon, title, note }: { icon: string; title: string; note: string }) => (
  <Row style={styles.fact}>
    <AppIcon icon={icon} size={20} />
    <View style={styles.words}>
      <AppText look="text">{title}</AppText>
      <AppText look="note" variant="Black02">
        {note}
      </AppText>
    </View>
  </Row>
);

export function EventDetailsAboutComponent() {
  const about = localText(useEventDetailsContext().event.descriptionV2);
  if (!about) return null;
  return (
    <PageSection title={strings.about}>
      <AppText look="text">{about}</AppText>
    </PageSection>
  );
}

export function EventDetailsGoalsComponent() {
  const { goals } = useEventDetailsContext().event;
  if (!goals.length) return null;
  return (
    <PageSection title={strings.goals}>
      <View style={styles.goals}>
        {goals.map(({ title, description }, at) => (
          <GoalItem key={at} item={{ title: localText(title), subTitle: localText(description) }} />
        ))}
      </View>
    </PageSection>
  );
}

export function hostsOf({ consultants, trainerInfoV2 }: EventRecord) {
  if (!consultants.length) {
    return [{ name: localText(trainerInfoV2.name), type: localText(trainerInfoV2.jobTitle) }];
  }
  return consultants.map(({ nameV2, name, typeId }) => ({
    name: localText(nameV2) || name,
    type: localText(typeId.name),
  }));
}

/** Who leads the event. */
export function EventDetailsHostComponent() {
  const hosts = hostsOf(useEventDetailsContext().event).filter(({ name }) => name);
  if (!hosts.length) return null;
  return (
    <PageSection title={strings.Host}>
      <Row style={styles.hosts}>
        {hosts.map(({ name, type }, at) => (
          <View key={at} style={styles.host}>
            <AppText look="text" strong>
              {name}
            </AppText>
            {type ? (
              <AppText look="note" variant="Black02">
                {type}
              </AppText>
            ) : null}
          </View>
        ))}
      </Row>
    </PageSection>
  );
}

const SHOWN = 10;
const renderReview = ({ item, index }: { item: ShownReview; index: number }) => (
  <ProgramReviewItem item={item} index={index} />
);

/** What others say of the event, and the way to all of it. Nothing where nobody has said anything. */
export function EventReviews({ animatedValue }: { animatedValue: ReportHolder }) {
  const { event, eventReviews } = useEventDetailsContext();
  const sheet = useSheet();
  const { data, hasNextPage, isError, isPaused } = eventReviews;
  const isComing = !data && !isError && !isPaused && event.ratesCount > 0;
  if (!data?.length && !isComing) return null;
  return (
    <PageSection title={strings.reviews}>
      <View {...hiddenFromRecordings}>
        {data ? (
          data
            .slice(0, SHOWN)
            .map((item, index) => <ProgramReviewItem key={index} item={item} index={index} />)
        ) : (
          <ReviewLoadingComponent count={Math.min(SHOWN, event.ratesCount)} />
        )}
      </View>
      {data && (hasNextPage || data.length > SHOWN) ? (
        <ActionButton kind="secondary" btnText={strings.seeAllReviews} onPress={() => sheet.open()} />
      ) : null}
      <Sheet state={sheet} title={strings.reviews} isTall animatedValue={animatedValue}>
        <View {...hiddenFromRecordings} style={styles.sheet}>
          <PagedList
            pages={eventReviews}
            renderItem={renderReview}
            hideIndicator
            noRefresh
            contentContainerStyle={styles.list}
          />
        </View>
      </Sheet>
    </PageSection>
  );
}

const styles = StyleSheet.create({
  facts: { flexWrap: 'wrap', gap: across.near },
  fact: { gap: across.close, minWidth: '45%', flexShrink: 1 },
  words: { flexShrink: 1 },
  // Each goal keeps its distance to what stands above it.
  goals: { marginTop: -down.edge },
  hosts: { flexWrap: 'wrap', columnGap: across.apart, rowGap: down.near },
  host: { flexShrink: 1 },
  sheet: { flex: 1 },
  list: { paddingHorizontal: across.edge },
});
