import { type shownProgramConsultant } from '@/server/programs';

type ShownEntry = ReturnType<typeof shownProgramConsultant>;

/** A consultant with texts in the current language and the full address of the picture. */
export type ShownConsultant = ShownEntry['consultant'];

/** A consultant who can be chosen. For a free session or a company the number of seats is missing. */
export type ConsultantChoice = { consultant: ShownConsultant } & Partial<Omit<ShownEntry, 'consultant'>>;

/** Where the server counts no seats, there is always one free. */
export const hasAvailableSeats = ({ currentUsage = 0, maxUsage = Infinity }: ConsultantChoice) =>
  currentUsage < maxUsage;
