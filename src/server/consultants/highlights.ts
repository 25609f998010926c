import { type UseQueryResult, useQueries } from '@tanstack/react-query';
import { envConfig } from '@/foundation/env-config';
import { asList, asRecord, localText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { queryClient, useServerQuery } from '@/server/query';
import { type NamedRecord, readNamed } from './consultant-record';
import { readStory, type StoryRecord } from './story-records';

/** Shown until a cover or a picture has loaded. The server has no hash for these. */
export const STORY_BLUR_HASH = 'LGF5?xYk^6#M@-5c,1J5@[or[Q6.';

export const coverOf = (highlightId: string) => `${envConfig.HIGHLIGHTES_PATH}${highlightId}`;

/** The `data` of a reply, or null if the request fails: a profile can be shown without highlights. */
async function readOrNull<Item>(address: string, params: object, read: (entry: unknown) => Item) {
  try {
    const { data } = await http.get<unknown>(address, { params });
    return asList(asRecord(data).data, read);
  } catch {
    return null;
  }
}

export const getHighlights = (consultantId: string) =>
  readOrNull(
    path`v2.0/api/stories/highlights/${consultantId}`,
    { active: true, highlighted: true },
    readNamed,
  );

export const getHighlightStories = (consultantId: string, highlightId: string) =>
  readOrNull(
    path`v2.0/api/stories/consultant/${consultantId}`,
    { active: true, highlight: highlightId },
    readStory,
  );

const combine = (results: UseQueryResult<StoryRecord[] | null>[]) => ({
  stories: results.map(({ data }) => data ?? []),
  isLoading: results.some(({ isPending }) => isPending),
});

/**
 * A consultant's highlights with their stories, without the empty ones. They load by the id, even while the
 * consultant's own record is still being loaded.
 */
export function useConsultantHighlights<Consultant>(id: string, consultant: Consultant) {
  const highlights = useServerQuery<NamedRecord[] | null>({
    queryKey: ['consultant-highlights', id],
    queryFn: () => getHighlights(id),
    enabled: Boolean(id),
  });
  const known = highlights.data ?? [];
  const { stories, isLoading } = useQueries(
    {
      queries: known.map(({ _id }) => ({
        queryKey: ['consultant-highlight-stories', id, _id],
        queryFn: () => getHighlightStories(id, _id),
      })),
      combine,
    },
    queryClient,
  );
  const ready = known.flatMap((highlight, at) =>
    stories[at]?.length
      ? [
          {
            ...highlight,
            name: localText(highlight.name),
            coverUrl: coverOf(highlight._id),
            stories: stories[at],
            consultant,
          },
        ]
      : [],
  );
  /** `count` is known before their stories are. */
  return { data: ready, count: highlights.data?.length, isLoading: highlights.isLoading || isLoading };
}
