import { fail } from '../answers';
import membershipData from '../data/membership';
import type { Service } from '../routing';

type Used = {
  userId: string;
  /** Free groups that were taken in this month. */
  groups?: number;
  courses?: number;
};

/** What members use on other devices. */
export function membership({ data }: Pick<Service, 'data'>) {
  const { usages } = data(membershipData);
  return {
    acts: {
      useMembership({ userId, groups, courses }: Used) {
        const usage = usages.get(userId) ?? fail(404, { error: 'This patient has no membership' });
        if (groups !== undefined) usage.groupsCount = groups;
        if (courses !== undefined) usage.coursesCount = courses;
        return {};
      },
    },
  };
}
