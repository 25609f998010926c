import { fail } from '../answers';
import membershipData from '../data/membership';
import type { Service } from '../routing';

type Used = {
  userId: string;
  /** Free ones taken in this month. */
  groups?: number;
  courses?: number;
};

/** Members use their membership on other devices too. */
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
