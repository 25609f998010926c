/*
 * Draws a consultant's picture in a circle with a coloured ground. The size is scaled once, and
 * that one length serves as width, height and picture size, so the shape stays round on every
 * window.
 */
import { StyleSheet, View } from 'react-native';
import { height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { type ConsultantRecord } from '@/server/consultants';
import { Face } from '@/shared/consultant-card/Portrait';

interface ConsultantFaceProps {
  consultant: Pick<ConsultantRecord, 'profile_image' | 'profile_image_hash'>;
  /** Points of the design canvas. */
  size: number;
}

export function ConsultantFace({ consultant, size }: ConsultantFaceProps) {
  const { Blue03: backgroundColor } = useColors();
  const side = height(size);
  // Used as the key too, so that another picture starts with a fresh Face.
  const uri = consultant.profile_image;
  return (
    <View style={[styles.circle, { width: side, height: side, borderRadius: side / 2, backgroundColor }]}>
      <Face key={uri} uri={uri} blurhash={consultant.profile_image_hash} size={side} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
