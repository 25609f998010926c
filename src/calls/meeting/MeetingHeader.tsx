import { StyleSheet, View } from 'react-native';
import { useEventMeetingContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { HostTile } from './HostTile';

/** The hosts of a meeting, whether they have come or not. */
export function MeetingHeader() {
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

const styles = StyleSheet.create({
  header: { paddingHorizontal: across.edge, paddingBottom: down.edge },
  tile: { flex: 1 },
  only: { width: '50%' },
  line: { height: 1, marginHorizontal: across.close },
});
