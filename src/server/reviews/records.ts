import { asNumber, asRecord, asText } from '@/server/app-types';
import { readTime } from '@/server/app-types/read-page';
import { type AdminReply, readReply, reviewDate } from '@/server/consultants';

/** A review of a program, an event or a course. */
export type ProgramReviewRecord = {
  patient: { name: string };
  comment: string;
  /** Stars. */
  rate: number;
  createdAt: string | number;
  adminReply: AdminReply | null;
};

export function readReview(value: unknown): ProgramReviewRecord {
  const review = asRecord(value);
  return {
    ...review,
    patient: { name: asText(asRecord(review.patient).name) },
    comment: asText(review.comment),
    rate: asNumber(review.rate),
    createdAt: readTime(review.createdAt),
    adminReply: readReply(review.adminReply),
  };
}

export const shownReview = (review: ProgramReviewRecord) => ({
  ...review,
  patientName: review.patient.name,
  details: review.comment,
  date: reviewDate(review.createdAt),
});

export type ShownReview = ReturnType<typeof shownReview>;
