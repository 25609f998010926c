import { type shownProgramConsultant } from '@/server/programs';

type ShownEntry = ReturnType<typeof shownProgramConsultant>;

/** A consultant with texts in the current language and a whole address of the picture. */
export type ShownConsultant = ShownEntry['consultant'];

/** A consultant who can be chosen. Those of a free session or a company come without a number of seats. */
export type ConsultantChoice = { consultant: ShownConsultant } & Partial<Omit<ShownEntry, 'consultant'>>;

/** Where the server counts no seats, there is always one. */
export const hasAvailableSeats = ({ currentUsage = 0, maxUsage = Infinity }: ConsultantChoice) =>
  currentUsage < maxUsage;
