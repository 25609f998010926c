import { type InfiniteData } from '@tanstack/react-query';
import { keyOf, type PageEnvelope, queryClient } from '@/server/query';
import { type CourseRecord, type CourseSubscriptionRecord, type CourseVideoRecord } from './records';

/** Every list of courses begins with this name, and so does each course that was opened. */
export const coursesKey = keyOf('courses');

/** How shy the patient was before and after a course. */
export const shynessTestsKey = keyOf('shyness-tests');

type Lists = InfiniteData<PageEnvelope<CourseRecord>> | CourseRecord;

/** What some list knows of the course. */
export function findInLists(courseId: string | undefined) {
  for (const [, entry] of queryClient.getQueriesData<Lists>({ queryKey: coursesKey() })) {
    if (!entry || !('pages' in entry)) continue;
    const found = entry.pages.flatMap(({ data }) => data ?? []).find(({ _id }) => _id === courseId);
    if (found) return found;
  }
  return undefined;
}

/** Shows a course as joined wherever it is listed or open. */
export function markCourseJoined(courseId: string) {
  const join = (course: CourseRecord) =>
    course._id === courseId && !course.hasJoined
      ? { ...course, hasJoined: true, subscriptionsCount: course.subscriptionsCount + 1 }
      : course;
  queryClient.setQueriesData<Lists>({ queryKey: coursesKey() }, (entry) => {
    if (!entry || !('pages' in entry)) return entry && join(entry);
    return { ...entry, pages: entry.pages.map((page) => ({ ...page, data: page.data?.map(join) })) };
  });
  // The patient's own list lacks it. It may be open behind this, and wouldn't be read again by itself.
  void queryClient.invalidateQueries({ queryKey: coursesKey(true) });
}

export const courseSubscriptionKey = keyOf('course-subscription');

/** Changes what is shown of a joined course, as long as a screen shows it. */
export const editSubscription = (
  courseId: string,
  change: (joined: CourseSubscriptionRecord) => CourseSubscriptionRecord,
) =>
  queryClient.setQueryData<CourseSubscriptionRecord>(
    courseSubscriptionKey(courseId),
    (joined) => joined && change(joined),
  );

export const withVideo = (
  joined: CourseSubscriptionRecord,
  videoId: string,
  changes: Partial<CourseVideoRecord>,
): CourseSubscriptionRecord => ({
  ...joined,
  sections: joined.sections.map((section) => ({
    ...section,
    videos: section.videos.map((video) => (video._id === videoId ? { ...video, ...changes } : video)),
  })),
});
