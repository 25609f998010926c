import { useFocusEffect } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View, ScrollView } from 'react-native';
import { useEventMeetingContext, EventMeetingContext } from '@/calls/meeting/event-meeting-context';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, down, corner } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets, height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { PartyVideo } from '@/platform/call-engine';
import { useKeepAwake } from '@/platform/keep-awake';
import { preventScreenshots } from '@/platform/screenshots';
import { useEventDetailsHook } from '@/server/events';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { person } from '@/ui-kit/icons/shapes';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { JoiningMessage } from '../call-screen/JoiningMessage';
import { MeetingNetworkQuality } from '../network-quality/NetworkQuality';
import { HostTile, BadgeBelow } from './HostTile';
import { MeetingButtons } from './MeetingButtons';
import { useEventMeetingData } from './use-event-meeting-data';

/** The live meeting of an event or a support group. */
export default function EventMeetingHOC() {
  const { eventId } = useRouteParams<'event-meeting'>();
  const eventQuery = useEventDetailsHook(eventId);
  // Without its hosts an event still has people who talk to each other.
  const hosts = eventQuery.data?.event.consultants ?? (eventQuery.isError ? [] : undefined);
  const meeting = useEventMeetingData(hosts);
  return (
    <EventMeetingContext value={{ ...meeting, eventQuery }}>
      <EventMeeting />
    </EventMeetingContext>
  );
}

function EventMeeting() {
  const { own, showPermissionModal, setShowPermissionModal, permissionType } = useEventMeetingContext();
  const { bottom } = useCustomInsets();
  useKeepAwake();
  // Others show their faces and names here.
  useFocusEffect(preventScreenshots);
  usePageTitle(strings.ongoingCall);
  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      <AppScreenContainer bottomInsets={0}>
        <AppHeader hideBorder titleComponent={<View />} />
        <MeetingHeader />
        <ParticipatesList />
        <MeetingButtons />
        <VariantView variant="grayBackground" style={{ height: bottom }} />
      </AppScreenContainer>
      <MeetingNetworkQuality isLive={own?.hasAudio === true} />
      <JoiningMessage />
      <PermissionModal show={showPermissionModal} setShow={setShowPermissionModal} type={permissionType} />
    </View>
  );
}

/** The hosts of a meeting, whether they have come or not. */
function MeetingHeader() {
  const { hosts = [] } = useEventMeetingContext();
  const { top } = useCustomInsets();
  const rtl = useRtl();
  const hasPicture = hosts.some(({ party }) => party?.hasVideo);
  return (
    <View style={styles.header}>
      <Row justifyContent="center" style={{ height: height(270) - top }}>
        {hosts.map(({ host, party }, place) => (
          <View
            key={host._id}
            style={[
              hosts.length === 1 ? styles.only : styles.tile,
              place === 1 && { [rtl ? 'marginRight' : 'marginLeft']: width(8) },
            ]}
          >
            <HostTile host={host} party={party} />
          </View>
        ))}
      </Row>
      {hasPicture ? null : <VariantView variant="Gray03" style={styles.line} />}
    </View>
  );
}

/** Everybody who is there beside the hosts, the patient too. */
function ParticipatesList() {
  const { attendees, isLookingUp } = useEventMeetingContext();
  const unknown = isLookingUp ? '' : strings.guest;
  return (
    <View style={styles.list}>
      <AppText accessibilityRole="header" look="text" strong>
        {strings.participates}
      </AppText>
      <ScrollView showsVerticalScrollIndicator={false}>
        <Row style={styles.tiles}>
          {attendees.map(({ uid, name, hasAudio = false, hasVideo = false, isLocal }) => (
            <ParticipateItem key={uid} name={name || unknown} {...{ uid, hasAudio, hasVideo, isLocal }} />
          ))}
          {attendees.length ? null : (
            <AppShimmerPlaceholder width={TILE} height={TILE} style={{ borderRadius: corner.round }} />
          )}
        </Row>
      </ScrollView>
    </View>
  );
}

const personIcon = outline(person);

interface ParticipateItemProps {
  uid: number;
  name: string;
  hasAudio: boolean;
  hasVideo: boolean;
  /** The patient. */
  isLocal: boolean;
}

/** One person who takes part. When one changes, the others aren't drawn again. */
const ParticipateItem = memo(function ParticipateItem(props: ParticipateItemProps) {
  const { uid, name, hasAudio, hasVideo, isLocal } = props;
  const ground = hasAudio ? 'Blue03' : 'Gray02';
  return (
    <View style={styles.participateItemTile}>
      <VariantView
        variant={ground}
        borderVariant={hasAudio ? 'BlueBase' : ground}
        style={[styles.face, { borderRadius: hasVideo ? corner.box : corner.round }]}
      >
        {hasVideo ? (
          <PartyVideo uid={isLocal ? undefined : uid} fit="cover" style={styles.picture} />
        ) : (
          <AppIcon
            icon={personIcon}
            size={32}
            variantType="stroke"
            variant={hasAudio ? 'BlueBase' : 'GrayBase'}
          />
        )}
        <BadgeBelow isLive={hasAudio} />
      </VariantView>
      <AppText look="text" strong textAlign="center" numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
    </View>
  );
});

/** Five of them fill the width of a phone. */
const TILE = width(76);
const FACE = width(72);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  header: { paddingHorizontal: across.edge, paddingBottom: down.edge },
  tile: { flex: 1 },
  only: { width: '50%' },
  line: { height: 1, marginHorizontal: across.close },
  list: { flex: 1, gap: down.near, paddingHorizontal: across.edge },
  tiles: { flexWrap: 'wrap', rowGap: down.edge, paddingBottom: down.edge },
  participateItemTile: { width: TILE, alignItems: 'center', gap: down.near },
  face: { width: FACE, height: FACE, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 6, overflow: 'hidden' },
  name: { alignSelf: 'stretch' },
});
