import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { asLocalText, asNumber, asRecord, asText } from '@/server/app-types';
import { type AdminReply } from '@/server/consultants';
import { readTime } from '@/server/app-types/read-page';

/** What somebody says about a program, an event or a course. */
export type ReviewRecord = {
  patient: { name: string };
  comment: string;
  /** Stars. */
  rate: number;
  createdAt: string | number;
  adminReply: AdminReply | null;
};

export function readReview(value: unknown): ReviewRecord {
  const review = asRecord(value);
  const reply = asRecord(review.adminReply);
  return {
    ...review,
    patient: { name: asText(asRecord(review.patient).name) },
    comment: asText(review.comment),
    rate: asNumber(review.rate),
    createdAt: readTime(review.createdAt),
    adminReply: reply.text
      ? { name: asLocalText(reply.name), text: asText(reply.text), createdAt: readTime(reply.createdAt) }
      : null,
  };
}

/** "7 Mar, 2024"; in Arabic the comma would be one too many. */
export const shownReview = (review: ReviewRecord) => ({
  ...review,
  patientName: review.patient.name,
  details: review.comment,
  date: formatDate(review.createdAt, strings.getLanguage() === 'ar' ? 'D MMM YYYY' : 'D MMM, YYYY'),
});

export type ShownReview = ReturnType<typeof shownReview>;
