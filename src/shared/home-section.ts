/** What the home gives to each of its sections. */
export interface HomeSectionProps {
  /** Room that the card at the lower edge takes: the section leaves it free below its last row. */
  bottomRoom: number;
  /** For what can't be opened without a connection. */
  sayOffline: () => void;
}
