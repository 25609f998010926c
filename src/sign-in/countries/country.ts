import { KSA_CODE } from '@/foundation/here';
import { strings } from '@/foundation/strings';

/** A country as the picker hands it over. */
export type Country = {
  /** Two letters. */
  cca2: string;
  /** Digits only. The first one is the country's own code. */
  callingCode: string[];
  name: string;
};

/** The country that phone fields begin with. */
export const saudiArabia = (): Country => ({
  cca2: 'SA',
  callingCode: [KSA_CODE],
  name: strings.signInSaudiArabia,
});
