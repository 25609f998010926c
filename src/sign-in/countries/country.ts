/** A country as the picker hands it over. */
export type Country = {
  /** Two letters. */
  cca2: string;
  /** Digits only; the first one is the country's own. */
  callingCode: string[];
  name: string;
};
