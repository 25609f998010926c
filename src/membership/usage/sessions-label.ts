import { strings } from '@/foundation/strings';
import { countLabel } from '@/foundation/text';

/** A number of sessions in words, such as "2 sessions". */
export const getSessionsLabel = (count: number) =>
  count
    ? countLabel(count, {
        one: strings.oneSession,
        two: strings.twoSessions,
        few: strings.sessions,
        many: strings.sessions2,
      })
    : strings.noSessionsLeft;
