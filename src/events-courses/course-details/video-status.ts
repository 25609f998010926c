import { type ColorName } from '@/foundation/theme';

/** What the strip above the footer of a course says. Nothing shows without a text. */
export type CourseVideoStatus = {
  text?: string;
  textVariat?: ColorName;
  /** The colour of the strip. */
  variant?: ColorName;
  /** Tries again what has failed. */
  onError?: () => void;
};
