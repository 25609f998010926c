interface MentalHealthCardProps {
  /** Closes the sheet in which the card stands, before the record opens. */
  onClose?: () => void;
}

/** Leads to the record of the patient's results. Draws nothing yet. */
export function MentalHealthCard(_props: MentalHealthCardProps) {
  return null;
}
