/*
 * Draws one story group as a tile that can be tapped. The picture fills the tile, and a dark veil
 * over it carries the ring at the top and the name and age at the bottom. Whether the group is
 * seen and how old it is come from hooks in here, so the parent passes only the group and what a
 * tap does.
 */
import { StyleSheet, View } from 'react-native';
import { useClock } from '@/foundation/clock';
import { corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn, timeAgo } from '@/foundation/text';
import { type HomeStoryCard } from '@/server/consultants';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { StoryRing } from './StoryRing';
import { useIsSeen } from './use-open-stories';

/** Design points. */
export const TILE = { width: 183, height: 220 };

/** A group of stories by its picture, its name and its age. */
export function StoryItem({ group, onPress }: { group: HomeStoryCard; onPress: () => void }) {
  // Goes to the ring and to the spoken label, so that the news which the ring tells by colour can
  // be heard too. For a seen group the label's last part is empty and gets filtered out, leaving
  // no stray comma.
  const isSeen = useIsSeen(group);
  const age = useClock((now) => convertArNumbersToEn(timeAgo(group.createdAt, now)));
  return (
    <Touchable
      activeOpacity={0.8}
      aria-label={[group.name, age, isSeen ? '' : strings.newStory].filter(Boolean).join(', ')}
      onPress={onPress}
      style={styles.tile}
    >
      <View style={styles.picture}>
        <ImageWithBlurhash
          imageUri={group.photo}
          blurhash={group.blurhash}
          resizeMode="cover"
          imageStyle={StyleSheet.absoluteFill}
        />
        <View style={styles.veil}>
          <Row>
            <StoryRing
              size={32}
              imageUri={group.consultantImage}
              blurhash={group.consultantBlurhash}
              isSeen={isSeen}
            />
          </Row>
          <View>
            <AppText look="note" strong variant="white" numberOfLines={2}>
              {group.name}
            </AppText>
            <AppText look="badge" weight="400" variant="white">
              {age}
            </AppText>
          </View>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The tile has no width of its own: it takes that of its parent, and the ratio gives the height.
 * Unscaled, a tile 166 wide becomes about 200 high. The hidden overflow cuts both picture and veil
 * to the round corners.
 */
const styles = StyleSheet.create({
  tile: { aspectRatio: width(TILE.width) / height(TILE.height) },
  picture: { flex: 1, borderRadius: corner.box, overflow: 'hidden' },
  veil: {
    flex: 1,
    justifyContent: 'space-between',
    padding: width(8),
    backgroundColor: 'rgba(0, 0, 0, 0.32)',
  },
});
