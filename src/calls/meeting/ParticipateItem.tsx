import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { PartyVideo } from '@/platform/call-engine';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, person } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { BadgeBelow } from './AudioBadge';

const personIcon = outline(person);

interface ParticipateItemProps {
  uid: number;
  name: string;
  hasAudio: boolean;
  hasVideo: boolean;
  /** The patient. */
  isLocal: boolean;
}

/** Somebody who takes part. Only whoever changes is drawn anew. */
export const ParticipateItem = memo(function ParticipateItem(props: ParticipateItemProps) {
  const { uid, name, hasAudio, hasVideo, isLocal } = props;
  const ground = hasAudio ? 'Blue03' : 'Gray02';
  return (
    <View style={styles.tile}>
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
export const TILE = width(76);
const FACE = width(72);

const styles = StyleSheet.create({
  tile: { width: TILE, alignItems: 'center', gap: down.near },
  face: { width: FACE, height: FACE, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 6, overflow: 'hidden' },
  name: { alignSelf: 'stretch' },
});
