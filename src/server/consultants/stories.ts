import { asList, localText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { extendResult, keyOf, usePagedQuery, useServerQuery } from '@/server/query';
import { coverOf, STORY_BLUR_HASH } from './highlights';
import { readPage } from '@/server/app-types/read-page';
import { pictureAddress } from './picture-address';
import { type HomeStory, readHomeStory, readStory, type StoryRecord } from './story-records';

export const getStories = async (page: number) =>
  readPage((await http.get<unknown>('v2.0/api/home-stories', { params: { page } })).data, readHomeStory);

/** Tells the server that the patient has seen all of a home story. */
export const viewHomeStoriesApi = async (itemId: string) =>
  (await http.put<unknown>(path`v2.0/api/home-stories/${itemId}/view`)).data;

/** `kind` "story" gives that one story, any other the stories of a highlight. */
export async function getStory(id: string, kind?: string): Promise<StoryRecord[]> {
  const params = kind === 'story' ? { storyId: id } : { highlightId: id };
  const { data } = await http.get<unknown>('v2.0/api/stories/data', { params });
  const stories = asList(data ? [data].flat() : [], readStory);
  if (!stories.length) throw new Error('no-data');
  return stories;
}

/**
 * The stories that a consultant shows outside the highlights.
 * @deprecated Nothing uses it; take `getConsultantWithStories`.
 */
export async function getConsultantStories(consultantId: string) {
  const address = path`v2.0/api/stories/consultant/${consultantId}`;
  const { data } = await http.get<unknown>(address, { params: { active: true, highlighted: false } });
  return readPage(data, readStory);
}

const facesOf = ({ consultant }: Pick<HomeStory, 'consultant'>) => ({
  name: localText(consultant.nameV2),
  image: pictureAddress(consultant.profile_image),
  imageHash: consultant.profile_image_hash,
});

/** How a home story is drawn: a highlight by its cover, a picture by itself, a video by its consultant. */
function pictureOf({ highlight, story, consultant }: HomeStory) {
  const face = pictureAddress(consultant.profile_image);
  if (highlight) {
    const cover = coverOf(highlight._id);
    return { photo: cover, coverUrl: cover, blurhash: STORY_BLUR_HASH };
  }
  return story.type === 'image'
    ? { photo: story.url, coverUrl: face, blurhash: STORY_BLUR_HASH }
    : { photo: face, coverUrl: face, blurhash: consultant.profile_image_hash };
}

function asCard(item: HomeStory) {
  const { name, image, imageHash } = facesOf(item);
  const { highlight, highlightStories, story, consultant } = item;
  return {
    ...item,
    ...pictureOf(item),
    name: highlight ? localText(highlight.name) : name,
    highlight: highlight && { ...highlight, name: localText(highlight.name) },
    stories: highlight ? highlightStories : [story],
    consultantId: story.consultant._id || consultant._id,
    consultantName: name,
    consultantImage: image,
    consultantBlurhash: imageHash,
  };
}

export type HomeStoryCard = ReturnType<typeof asCard>;

export const storiesKey = keyOf('stories');

/** The home stories, those that the patient has seen behind the others. */
export function useStories() {
  const result = usePagedQuery({
    queryKey: storiesKey(),
    loadPage: getStories,
    shape: asCard,
  });
  const cards = result.data;
  const data = cards && [...cards.filter(({ seen }) => !seen), ...cards.filter(({ seen }) => seen)];
  return extendResult(result, { data });
}

const asViewed = (stories: StoryRecord[]) => ({ stories, ...facesOf(stories[0]!) });

/** One story, or the stories of a highlight: see `getStory`. */
export const useGetStory = ({ storyId, type }: { storyId?: string; type?: string }) =>
  useServerQuery({
    queryKey: ['story', storyId, type],
    queryFn: () => getStory(storyId ?? '', type),
    enabled: Boolean(storyId),
    select: asViewed,
  });
