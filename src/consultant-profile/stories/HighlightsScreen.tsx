import { useEffect, useEffectEvent, useState } from 'react';
import { report } from '@/foundation/analytics';
import { profileEvents } from '@/foundation/analytics/events/consultant-profile';
import { useUserId } from '@/foundation/here';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import {
  pictureAddress,
  storiesKey,
  useConsultantHighlights,
  useStories,
  viewHomeStoriesApi,
} from '@/server/consultants';
import { queryClient } from '@/server/query';
import { StoryPages } from '@/shared/viewer/StoryPages';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { type ConsultantProfileRoutes } from '../routes';
import { StoryProblem, WaitingStory } from './StoriesHeader';
import { StoriesScreenComponent } from './StoriesScreenComponent';
import { asTapped, type StoryGroup } from './story-group';

type HighlightsParams = NonNullable<ConsultantProfileRoutes['highlights-screen']>;

interface HighlightsScreenProps {
  /** Nothing until they have loaded. */
  data: readonly StoryGroup[] | undefined;
  isError: boolean;
  /** The page of the group that was tapped. */
  pageNumber: number;
  /** The story at which each group begins. */
  starts?: Partial<Record<string, number>>;
  viewHomeStories: (groupId: string) => void;
}

/** Groups of stories, one page each; after the last story of one comes the next. */
export function HighlightsScreen(props: HighlightsScreenProps) {
  const { data, isError, pageNumber, starts, viewHomeStories } = props;
  const [isIn, setIsIn] = useState(false);
  const [active, setActive] = useState<number>();
  const index = active ?? pageNumber;
  // The pages come once the screen stands still: films don't start while it is growing.
  const groups = isIn && !isError ? data : undefined;

  const tapped = isError ? undefined : data?.[pageNumber];
  const reportOpening = useEffectEvent(() =>
    report(profileEvents.highlightViewed, {
      title: tapped?.highlight?.name,
      consultantName: tapped?.consultantName,
      consultantId: tapped?.consultantId,
    }),
  );
  useEffect(() => {
    if (tapped?._id) reportOpening();
  }, [tapped?._id]);

  return (
    <StoryPages
      index={groups ? index : 0}
      keys={groups ? groups.map(({ _id }) => _id) : onePage}
      onTurn={setActive}
      onEntered={() => setIsIn(true)}
      renderPage={(at, isActive) => {
        const group = groups?.[at];
        if (!group) return isError ? <StoryProblem /> : <WaitingStory />;
        const { consultant } = group;
        return (
          <StoriesScreenComponent
            stories={group.stories}
            name={localText(consultant.nameV2) || consultant.name}
            image={pictureAddress(consultant.profile_image)}
            consultantId={group.consultantId}
            isScreenActive={isActive}
            start={starts?.[group._id]}
            screenId={group._id}
            viewHomeStories={group.seen ? undefined : viewHomeStories}
            callback={groups && at < groups.length - 1 ? () => setActive(at + 1) : undefined}
          />
        );
      }}
    />
  );
}

const onePage = ['only'];

/** What is shown stays as it was when it opened, though the lists behind it load again. */
function useOpened<Value>(value: Value | undefined) {
  const [opened, setOpened] = useState(value);
  if (opened === undefined && value !== undefined) setOpened(value);
  return opened ?? value;
}

/** The page of the group that was tapped; none when it is gone. Without a group the number stays within the list. */
function pageOf(groups: readonly StoryGroup[] = [], { groupId, pageNumber = 0 }: HighlightsParams) {
  if (groupId) return groups.findIndex(({ _id }) => _id === groupId);
  return Math.min(Math.max(pageNumber, 0), groups.length - 1);
}

export default function HighlightsScreenHOC() {
  const { isHomeStories, id, groupId } = useRouteParams<'highlights-screen'>();
  const key = `${id} ${groupId}`;
  return (
    <>
      <PageHeading>{strings.consultantsStories}</PageHeading>
      {isHomeStories ? <HomeStoriesPages key={key} /> : <ConsultantHighlights key={key} />}
    </>
  );
}

function HomeStoriesPages() {
  const route = useRouteParams<'highlights-screen'>();
  const { groupIds = [], activeStoryArray = [] } = route;
  const { data, isError, isPaused } = useStories();
  const groups = useOpened(data && asTapped(data, route.groupIds));
  const pageNumber = pageOf(groups, route);
  const isSignedIn = Boolean(useUserId());

  // The next visit asks the server again which of them have been seen.
  useEffect(() => () => void queryClient.invalidateQueries({ queryKey: storiesKey() }), []);

  return (
    <HighlightsScreen
      data={groups}
      isError={groups ? pageNumber < 0 : isError || isPaused}
      pageNumber={pageNumber}
      starts={Object.fromEntries(groupIds.map((id, at) => [id, activeStoryArray[at]]))}
      viewHomeStories={(groupId) => {
        // A report that fails is sent again the next time that the group is shown.
        if (isSignedIn) viewHomeStoriesApi(groupId).catch(() => {});
      }}
    />
  );
}

function ConsultantHighlights() {
  const route = useRouteParams<'highlights-screen'>();
  const { id = '', consultant = unknown } = route;
  const { data, isLoading } = useConsultantHighlights(id, consultant);
  const groups = useOpened(isLoading ? undefined : data);
  const pageNumber = pageOf(groups, route);
  return (
    <HighlightsScreen
      data={groups}
      isError={!id || (groups !== undefined && pageNumber < 0)}
      pageNumber={pageNumber}
      viewHomeStories={nothing}
    />
  );
}

const nothing = () => {};
const unknown = { name: '', nameV2: { ar: '', en: '' }, profile_image: '' };
