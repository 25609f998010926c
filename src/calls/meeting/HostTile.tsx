import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { type MeetingParty } from '@/foundation/store/types';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { PartyVideo } from '@/platform/call-engine';
import { pictureAddress } from '@/server/consultants';
import { type EventHost } from '@/server/events';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { micOffWhiteIcon } from '../icons';
import { hostName } from './people';

interface HostTileProps {
  host: EventHost;
  /** Missing until the host comes. */
  party: MeetingParty | undefined;
}

export function HostTile({ host, party }: HostTileProps) {
  return party?.hasVideo ? <Picture {...{ host, party }} /> : <Portrait {...{ host, party }} />;
}

function Picture({ host, party }: { host: EventHost; party: MeetingParty }) {
  const colors = useColors();
  const isLive = party.hasAudio === true;
  return (
    <VariantView variant="BlackBase" style={styles.picture}>
      <PartyVideo uid={party.uid} fit="contain" style={StyleSheet.absoluteFill} />
      <LinearGradient colors={[`${colors.BlackBase}00`, `${colors.BlackBase}57`]} style={styles.shade}>
        <Row alignItems="center" style={styles.line}>
          <AppText look="text" strong variant="WhiteBase" numberOfLines={1} style={styles.name}>
            {hostName(host)}
          </AppText>
          <AudioBadge isLive={isLive} size={28} />
        </Row>
      </LinearGradient>
      {isLive ? <VariantView borderVariant="BlueBase" style={styles.frame} /> : null}
    </VariantView>
  );
}

function Portrait({ host, party }: HostTileProps) {
  const isThere = party !== undefined && !party.isOffline;
  const isLive = party?.hasAudio === true;
  return (
    <View style={styles.portrait}>
      <VariantView borderVariant={isLive ? 'BlueBase' : 'WhiteBase'} style={styles.ring}>
        <ImageWithBlurhash
          imageUri={pictureAddress(host.profile_image) || undefined}
          blurhash={host.profile_image_hash}
          imageStyle={styles.face}
        />
        <BadgeBelow isLive={isLive} />
      </VariantView>
      <AppText look="text" strong textAlign="center" numberOfLines={2}>
        {hostName(host)}
      </AppText>
      {/* The line keeps its place, so that nothing moves when a host comes. */}
      <AppText look="note" variant="GrayBase" textAlign="center">
        {isThere ? ' ' : strings.isOffline}
      </AppText>
    </View>
  );
}

const FACE = width(96);

interface AudioBadgeProps {
  isLive: boolean;
  size: 20 | 28;
}

/** Whether a person's microphone is on. */
function AudioBadge({ isLive, size }: AudioBadgeProps) {
  const side = width(size);
  return (
    <VariantView
      accessible
      accessibilityRole="image"
      accessibilityLabel={isLive ? strings.miceOnHint : strings.miceOffHint}
      variant="WhiteBase"
      style={[styles.audioBadgeRing, { width: side, height: side }]}
    >
      <VariantView variant={isLive ? 'BlueBase' : 'BlackBase'} style={styles.badge}>
        {isLive ? (
          [1, 2, 1].map((length, place) => (
            <VariantView
              key={place}
              variant="WhiteBase"
              style={[styles.bar, { height: length * width(size / 7) }]}
            />
          ))
        ) : (
          <AppIcon icon={micOffWhiteIcon} size={size === 28 ? 16 : 12} />
        )}
      </VariantView>
    </VariantView>
  );
}

/** On the lower edge of what it stands in. */
export function BadgeBelow({ isLive }: { isLive: boolean }) {
  return (
    <View style={styles.below}>
      <AudioBadge isLive={isLive} size={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1, borderRadius: corner.box, overflow: 'hidden' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: down.apart },
  line: { gap: across.close, padding: across.close },
  name: { flex: 1 },
  frame: { ...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: corner.box, pointerEvents: 'none' },
  portrait: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.tight },
  ring: { borderWidth: 2, borderRadius: corner.round, marginBottom: down.near },
  face: { width: FACE, height: FACE, borderRadius: corner.round },
  audioBadgeRing: { padding: 2, borderRadius: corner.round },
  badge: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1.5,
    borderRadius: corner.round,
  },
  bar: { width: 2, borderRadius: 1 },
  below: { position: 'absolute', left: 0, right: 0, bottom: -width(10), alignItems: 'center' },
});
