import { typedText } from '@/ui-kit/inputs/typed-digits';
import { type NationaltyRecord } from './nationalties';

/** People leave out the hamza and the dots, and accents as well. */
const plain = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u064b-\u065f]/g, '')
    .replaceAll('ة', 'ه')
    .replaceAll('ى', 'ي');

/** What a country is found by: the beginnings of its words, with and without the Arabic article. */
function words({ alpha_2_code, names, otherNames }: NationaltyRecord) {
  const all = plain(` ${names.ar} ${names.en} ${otherNames} ${alpha_2_code}`);
  return all + all.replaceAll(' ال', ' ');
}

/** Finds countries by their names in both languages or by their calling code, in the order given. */
export function searchCountries(countries: NationaltyRecord[], text: string): NationaltyRecord[] {
  const wanted = plain(typedText(text, 'numeric')).trim().replace(/\s+/g, ' ');
  if (!/^[+\d][\d ()-]*$/.test(wanted)) {
    return countries.filter((country) => words(country).includes(` ${wanted}`));
  }
  const code = wanted.replace(/\D/g, '').replace(/^0+/, '');
  return countries.filter(({ dial_code }) => dial_code.startsWith(`+${code}`));
}
