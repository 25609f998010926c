/*
 * Shows a single group of stories, loaded by one of two queries. A story id in the route leads to
 * the story of a link, and otherwise the consultant's id leads to their own stories. Both loaders
 * bring their answer into the same props, and the screen then shows either a spinner or the player
 * on its one page.
 */
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type StoryRecord, useConsultantProfile, useGetStory } from '@/server/consultants';
import { StoryPages } from '@/shared/viewer/StoryPages';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { WaitingStory } from './StoriesHeader';
import { StoriesScreenComponent } from './StoriesScreenComponent';

interface StoriesScreenProps {
  stories: readonly StoryRecord[];
  /** The consultant's. */
  name: string;
  image: string;
  imageHash?: string;
  isLoading: boolean;
  /**
   * Counts only once loading is over, since the spinner goes first.
   */
  isError: boolean;
}

/** One group of stories: that of a link, or of a consultant. */
export function StoriesScreen({ isLoading, ...group }: StoriesScreenProps) {
  return (
    <StoryPages
      keys={onePage}
      renderPage={(_index, isActive) =>
        isLoading ? <WaitingStory /> : <StoriesScreenComponent {...group} isScreenActive={isActive} />
      }
    />
  );
}

/**
 * Kept outside the component, so that each render hands over the same array.
 */
const onePage = ['only'];

/** A link that is opened while another story is shown brings its own story into the same screen. */
export default function StoreisScreenHOC() {
  // The story id wins when the route has both. The keys below change with the route, so a new link
  // mounts its loader and player afresh instead of going on at the old place.
  const { storyId, type, id } = useRouteParams<'stories-screen'>();
  return (
    <>
      <PageHeading>{strings.consultantsStories}</PageHeading>
      {storyId ? (
        <LinkedStory key={`${type} ${storyId}`} storyId={storyId} type={type} />
      ) : (
        <OwnStories key={id} id={id} />
      )}
    </>
  );
}

function LinkedStory({ storyId, type }: { storyId: string; type?: string }) {
  // Without data a paused request counts as a failure, because waiting for it could last for ever.
  // Once there is data, neither a pause nor an error replaces the stories.
  const { data, isLoading, isPaused, isError } = useGetStory({ storyId, type });
  return (
    <StoriesScreen
      stories={data?.stories ?? []}
      name={data?.name ?? ''}
      image={data?.image ?? ''}
      imageHash={data?.imageHash}
      isLoading={isLoading && !isPaused}
      isError={!data && (isError || isPaused)}
    />
  );
}

/** The stories that a consultant shows outside the highlights. */
function OwnStories({ id }: { id?: string }) {
  // A missing id is an error whatever the query says. The name in the patient's language comes
  // first, and the plain one steps in when that is empty.
  const { data, isLoading, isPaused, isError } = useConsultantProfile(id);
  return (
    <StoriesScreen
      stories={data?.stories ?? []}
      name={localText(data?.nameV2) || (data?.name ?? '')}
      image={data?.profile_image ?? ''}
      imageHash={data?.profile_image_hash}
      isLoading={isLoading && !isPaused}
      isError={!id || (!data && (isError || isPaused))}
    />
  );
}
