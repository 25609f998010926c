/*
 * Draws a heading and a sideways row of ringed cards, one for each story group that useStories
 * returns. A tap on a card runs the handler that useOpenStories made for that group and its index,
 * while the heading's link navigates to the full list.
 */
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { type HomeStoryCard, useStories } from '@/server/consultants';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { RingCard } from './RingCard';
import { useIsSeen, useOpenStories } from './story-group';

/** The newest stories of all consultants, for the home tab, with the way to all of them. Nothing while there are none. */
export default function HomeStories() {
  const { data } = useStories();
  const navigation = useRootNavigation();
  // Called before the early return, since hooks must run in the same order on every render; hence
  // the empty list while data is undefined.
  const open = useOpenStories(data ?? []);
  if (!data?.length) return null;
  return (
    <View style={styles.section}>
      <Row alignItems="center" justifyContent="space-between" style={styles.head}>
        <AppText look="text" weight="600" accessibilityRole="header">
          {strings.consultantsStories}
        </AppText>
        <Touchable activeOpacity={0.7} hitSlop={12} onPress={() => navigation.navigate('stories-list')}>
          <AppText look="note" variant="BlueBase">
            {strings.allStories}
          </AppText>
        </Touchable>
      </Row>
      <SidewaysRow contentContainerStyle={styles.row}>
        {data.map((group, index) => (
          <HomeStory key={group._id} group={group} onPress={open(group, index)} />
        ))}
      </SidewaysRow>
    </View>
  );
}

/**
 * A component of its own because useIsSeen is a hook: called inside the map above, the number of
 * hooks would change with the number of groups.
 */
function HomeStory({ group, onPress }: { group: HomeStoryCard; onPress: () => void }) {
  return (
    <RingCard
      size={64}
      imageUri={group.coverUrl}
      name={group.name}
      isSeen={useIsSeen(group)}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  section: { gap: down.edge },
  head: { paddingHorizontal: across.edge },
  row: { gap: across.close, paddingHorizontal: across.edge },
});
