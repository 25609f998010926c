import dayjs from 'dayjs';
import { type CourseSubscriptionRecord } from '@/server/courses';

/** The moment in milliseconds by which the server tells results before the course from those after it. */
export const joinedAt = (subscription: CourseSubscriptionRecord | undefined) =>
  subscription ? dayjs(subscription.createdAt).valueOf() : null;
