import { CompletedPrivacyRealTimePart } from './CompletedPrivacyRealTimePart';

/** A figure alone, for a place that says itself what it counts. */
export const CompletedPrivacyCard = ({ consultantNumber }: { consultantNumber: number }) => (
  <CompletedPrivacyRealTimePart consultantNumber={consultantNumber} />
);
