/*
 * Turns the flat array of story groups into rows of tiles. The list's items are not groups but the
 * index at which each row starts, and a row reads its groups back from the same array. The index
 * of a tile in that array travels with its tap handler, so the opener knows where to begin. The
 * default export joins the query to that handler, while the screen itself takes both as props.
 * Each tile reads for itself whether its group is seen and how old it is.
 */
import { StyleSheet, View } from 'react-native';
import { useClock } from '@/foundation/clock';
import { across, corner, down } from '@/foundation/look';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn, timeAgo } from '@/foundation/text';
import { type HomeStoryCard, useStories } from '@/server/consultants';
import { extendResult } from '@/server/query';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { StoryRing } from './RingCard';
import { useIsSeen, useOpenStories } from './story-group';

type Stories = ReturnType<typeof useStories>;

type StoriesListScreenProps = {
  stories: Stories;
  /** What a tap on the tile of this group does. */
  goToStoriesScreen: (group: HomeStoryCard, index: number) => () => void;
};

/** The stories of all consultants, side by side. */
export function StoriesListScreen({ stories, goToStoriesScreen }: StoriesListScreenProps) {
  const { screenWidth } = useIsBigScreen();
  // A row of n tiles needs n + 1 edges: one at each side and one between neighbours. Taking one
  // edge off the screen first leaves a whole tile plus an edge per column. With an edge of 16 and
  // a tile of 183, a width of 800 gives 784 / 199, so 3 columns; a width of 390 gives 1, which is
  // raised to 2. The number is also the list's key, so the list mounts anew when it changes and
  // every row starts elsewhere.
  const columns = Math.max(2, Math.floor((screenWidth - across.edge) / (width(TILE.width) + across.edge)));
  const { data } = stories;
  // Seven groups in 3 columns give the starts 0, 3 and 6. Data that hasn't come stays undefined,
  // which keeps it apart from an empty array, the case of no groups.
  const lines = data && Array.from({ length: Math.ceil(data.length / columns) }, (_, at) => at * columns);
  return (
    <AppScreenContainer>
      <AppHeader title={strings.consultantsStories} />
      <PagedList
        key={columns}
        pages={extendResult(stories, { data: lines })}
        keyExtractor={(first) => data?.[first]?._id ?? ''}
        renderItem={({ item: first }) => (
          <Row style={styles.line}>
            {Array.from({ length: columns }, (_, column) => {
              // Past the last group this is undefined. The cell is still drawn, empty, so that a
              // lone tile in the last row keeps its width instead of stretching over the row.
              const group = data?.[first + column];
              return (
                <View key={column} style={styles.cell}>
                  {group ? (
                    <StoryItem group={group} onPress={goToStoriesScreen(group, first + column)} />
                  ) : null}
                </View>
              );
            })}
          </Row>
        )}
        empty={<ListNote icon={emptyIcon} title={strings.noStories} hint={strings.noStoriesHint} />}
        problem={{ title: strings.storiesNotLoaded }}
        hideIndicator
        contentContainerStyle={styles.list}
      />
    </AppScreenContainer>
  );
}

export default function StoriesListScreenHOC() {
  const stories = useStories();
  // The hook runs on every render, also before there is data, so it gets an empty array then. It
  // must get the same array that the rows are cut from, because the index of a tap counts in it.
  return <StoriesListScreen stories={stories} goToStoriesScreen={useOpenStories(stories.data ?? [])} />;
}

/** Design points. */
const TILE = { width: 183, height: 220 };

/** A group of stories by its picture, its name and its age. */
function StoryItem({ group, onPress }: { group: HomeStoryCard; onPress: () => void }) {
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
 * The cells share a row evenly, so a tile may be wider or narrower than its design width; only the
 * ratio fixes its height. The gap and the side padding of a row must stay the edges that the
 * column count reckons with.
 */
const styles = StyleSheet.create({
  list: { paddingTop: down.edge },
  line: { gap: across.edge, paddingHorizontal: across.edge, paddingBottom: down.edge },
  cell: { flex: 1 },
  tile: { aspectRatio: width(TILE.width) / height(TILE.height) },
  picture: { flex: 1, borderRadius: corner.box, overflow: 'hidden' },
  veil: {
    flex: 1,
    justifyContent: 'space-between',
    padding: width(8),
    backgroundColor: 'rgba(0, 0, 0, 0.32)',
  },
});
