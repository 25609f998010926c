/*
 * Serves courses to patients: browsing, watching videos, noting progress and rating. The course
 * and subscription lists are taken once, when the routes are set up, so what a PATCH or PUT
 * changes in them shows in later replies. Routes for members get the course and the caller's
 * subscription from one helper and then change those records in place. The last route stands apart
 * and compares a patient's test results around a given moment.
 */
import { here } from '../addresses';
import { fail } from '../answers';
import assessmentsData from '../data/assessments';
import { courseSubscriptionView, courseView, isFinished } from '../data/course-view';
import coursesData, { videosOf } from '../data/courses';
import { inOrder, opinionFrom } from '../data/opinions';
import type { Patient } from '../data/server';
import { fields } from '../fields';
import { find, page } from '../records';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data }) => {
  const { courses, subscriptions } = data(coursesData);

  // A visitor may be undefined here; the id compared is then undefined too, which matches no
  // subscription that has a patient.
  const joined = (patient: Patient | undefined, course: string) =>
    subscriptions.find(
      (subscription) => subscription.patient === patient?.id && subscription.course === course,
    );
  const joinedOnly = (patient: Patient, id: string) => {
    const course = find(courses, id);
    const subscription = joined(patient, id) ?? fail(403, { message: 'Only for those who have joined' });
    return { course, subscription };
  };

  on.get('v2.0/api/courses', (request) => {
    const { query, visitor } = request;
    const mine = query.get('hasJoined') === 'true';
    const wanted = mine ? courses.filter(({ _id }) => joined(visitor, _id)) : courses;
    // Ordering comes before paging, and the views are built just for the rows of the page.
    const found = page(inOrder(wanted, query), query, { limit: 6 });
    return { ...found, data: found.data.map(courseView(data, request)) };
  });

  on.get('v2.0/api/courses/:id', (request) => courseView(data, request)(find(courses, request.params.id)));

  // The address is valid for an hour.
  on.get('v2.0/api/courses/pre-signed-url', ({ query, patient }) => {
    const { course } = joinedOnly(patient, query.get('courseId') ?? '');
    // The address must equal that of a video in this course, so membership of one course opens no
    // video of another.
    const video = videosOf(course).find(({ url }) => url === query.get('videoUrl'));
    if (!video) return fail(404, { message: 'Not found' });
    return { signedUrl: here(`server/assets/${video.url}?expires=${Date.now() + 3_600_000}`) };
  });

  on.get('api/courses/:id/subscription', ({ params, patient }) => {
    const { course, subscription } = joinedOnly(patient, params.id);
    return courseSubscriptionView(subscription, course);
  });

  on.patch('api/courses/:id/video', ({ params, body, patient }) => {
    const { course, subscription } = joinedOnly(patient, params.id);
    const { _id } = find(videosOf(course), fields(body, { videoId: 'id' }).videoId);
    // This must be read before the add: the first call for a video gives true, a repeat gives
    // false. isFinished runs after it, so the last video counts at once.
    const videoUpdated = !subscription.seen.has(_id);
    subscription.seen.add(_id);
    return { videoUpdated, allVideoSeen: isFinished(subscription, course) };
  });

  on.patch('api/courses/:id/duration', ({ params, body, patient }) => {
    const { course, subscription } = joinedOnly(patient, params.id);
    const { videoId, seenDuration } = fields(body, { videoId: 'id', seenDuration: 'number' });
    subscription.seenDurations.set(find(videosOf(course), videoId)._id, seenDuration);
    return { videoUpdated: true };
  });

  on.get('v2.0/api/courses/:id/rates', ({ params, query }) => {
    const { opinions } = find(courses, params.id);
    const stars = Number(query.get('rate'));
    // A missing, zero or unreadable rate gives 0 or NaN and keeps all opinions; "4" keeps those
    // with exactly 4.
    const wanted = stars ? opinions.filter(({ rate }) => rate === stars) : opinions;
    // New opinions are put at the front of the list, so ASC turns it round. toReversed makes a
    // copy and leaves the stored order alone.
    return page(query.get('sortType') === 'ASC' ? wanted.toReversed() : wanted, query);
  });

  on.put('v2.0/api/courses/:id/subscriptions/:subscription/rate', ({ params, body, patient }) => {
    const { course, subscription } = joinedOnly(patient, params.id);
    // The subscription in the address must be the caller's own for this course.
    if (subscription._id !== params.subscription) fail(404, { message: 'Not found' });
    const opinion = opinionFrom(body, patient);
    subscription.rate = opinion.rate;
    course.opinions.unshift(opinion);
    return { courseRate: { ...opinion, course: course._id } };
  });

  // Measures the success of the course against shyness: the last result from before it, and the latest one.
  on.get('v2.0/api/tests/shyness-scale-tests/progress', ({ query, patient }) => {
    const { results, takers } = data(assessmentsData);
    const since = Number(query.get('date')) || fail(400, { error: 'date must be given in milliseconds' });
    const own = results.filter(({ patient: by, kind }) => by === patient.id && kind === 'shyness-scale-test');
    // The comparison with since is made first and its outcome is then matched with isAfter. With
    // since = 1000, a result from 1000 is "after" and one from 999 is "before". A side without
    // results gives undefined.
    const newest = (isAfter: boolean) =>
      own
        .filter(({ createdAt }) => Date.parse(createdAt) >= since === isAfter)
        .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt))[0];
    return {
      totalCount: takers['shyness-Count'],
      progress: { before: newest(false), after: newest(true) },
    };
  });
});
