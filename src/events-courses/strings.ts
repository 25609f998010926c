import { defineStrings } from '@/foundation/strings/define';

export const eventsCoursesStrings = defineStrings({ en: {}, ar: {} });
