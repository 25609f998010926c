import { ScrollView, StyleSheet, View } from 'react-native';
import { useEventMeetingContext } from '@/foundation/contexts';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { ParticipateItem, TILE } from './ParticipateItem';

/** Everybody who is there beside the hosts, the patient too. */
export function ParticipatesList() {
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

const styles = StyleSheet.create({
  list: { flex: 1, gap: down.near, paddingHorizontal: across.edge },
  tiles: { flexWrap: 'wrap', rowGap: down.edge, paddingBottom: down.edge },
});
