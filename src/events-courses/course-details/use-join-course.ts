import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { payForCourse } from '@/server/checkout';
import { coursesKey, getCourseById, markCourseJoined, type ShownCourse, shownCourse } from '@/server/courses';
import { queryClient } from '@/server/query';
import { useJoining } from '../joining/use-joining';

/** What checkout and the good news after it say of the course. */
const named = ({ _id, videoCounts, title, consultants }: ShownCourse) => ({
  _id,
  videoCounts,
  title,
  consultants,
});

async function readAnew(courseId: string) {
  const course = await getCourseById(courseId);
  queryClient.setQueryData(coursesKey(courseId), course);
  return shownCourse(course);
}

/** Joins a course: with the membership for nothing, else by way of the payment screen. */
export const useJoinCourse = (courseId: string, onFail: (text: string) => void) =>
  useJoining<ShownCourse>({
    kind: 'course',
    read: () => readAnew(courseId),
    isJoined: ({ hasJoined }) => hasJoined,
    countOf: ({ coursesCount }) => coursesCount,
    send: () => payForCourse({ courseId, paymentMethod: 'halvioWallet' }),
    refresh: () => markCourseJoined(courseId),
    onJoined: (course) =>
      navigate('booking-success-screen', {
        course: named(course),
        price: 0,
        title: strings.joinedSuccessfully,
        isHalvioPlusSubscribrd: true,
      }),
    checkOut: (course) => navigate('payment-screen', { price: course.price, course: named(course) }),
    onFail,
  });
