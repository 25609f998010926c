import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type HomeStoryCard, useStories } from '@/server/consultants';
import { extendResult } from '@/server/query';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { Row } from '@/ui-kit/view/Row';
import { StoryItem, TILE } from './StoryItem';
import { useOpenStories } from './use-open-stories';

type Stories = ReturnType<typeof useStories>;

type StoriesListScreenProps = {
  stories: Stories;
  /** What a tap on the tile of this group does. */
  goToStoriesScreen: (group: HomeStoryCard, index: number) => () => void;
};

/** The stories of all consultants, side by side. */
export function StoriesListScreen({ stories, goToStoriesScreen }: StoriesListScreenProps) {
  const { screenWidth } = useIsBigScreen();
  const columns = Math.max(2, Math.floor((screenWidth - across.edge) / (width(TILE.width) + across.edge)));
  const { data } = stories;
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
  return <StoriesListScreen stories={stories} goToStoriesScreen={useOpenStories(stories.data ?? [])} />;
}

const styles = StyleSheet.create({
  list: { paddingTop: down.edge },
  line: { gap: across.edge, paddingHorizontal: across.edge, paddingBottom: down.edge },
  cell: { flex: 1 },
});
