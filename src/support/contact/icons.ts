import { picture } from '@/ui-kit/icons/draw';

const agent = (skin: string, hair: string, coat: string, art: string) =>
  picture(
    120,
    150,
    `<path d="M18 150c0-30 18-46 42-46s42 16 42 46z" fill="${coat}"/><path d="M50 88h20v18c0 6-4 10-10 10s-10-4-10-10z" fill="${skin}"/><circle cx="60" cy="66" r="27" fill="${skin}"/>${art.replaceAll('HAIR', hair)}<path d="M50 66h.4M70 66h.4" stroke="#1F3169" stroke-width="4.5"/><path d="M51 78c5 5 13 5 18 0" stroke="#1F3169" stroke-width="2.500"/><path d="M31 66a29 29 0 0 1 58 0" stroke="#1F3169" stroke-width="4"/><rect x="26" y="62" width="9" height="17" rx="4" fill="#486DF6"/><rect x="85" y="62" width="9" height="17" rx="4" fill="#486DF6"/><path d="M89 79c0 10-8 14-18 14" stroke="#1F3169" stroke-width="2.500"/><circle cx="69" cy="93" r="3.500" fill="#486DF6"/>`,
  );

/** Two people of customer service with their headsets. */
export const agents = [
  agent(
    '#F3CDB0',
    '#8FA6F5',
    '#486DF6',
    '<path d="M60 32c-22 0-33 16-33 37 0 16 6 34 14 42 2-8 4-11 8-14-8-5-13-15-13-27 0-16 10-26 24-26s24 10 24 26c0 12-5 22-13 27 4 3 6 6 8 14 8-8 14-26 14-42 0-21-11-37-33-37z" fill="HAIR"/>',
  ),
  agent(
    '#E7B591',
    '#2B2B35',
    '#13A07A',
    '<path d="M33 62c-2-22 10-32 27-32s29 10 27 32c-3-10-10-14-18-15-10-1-28 0-36 15z" fill="HAIR"/>',
  ),
];
