import { currencyIconFont } from '@/foundation/theme/currency-icon-font';
import { blue, circle, crown, gray, outline, picture, wallet } from './draw';

const sign = currencyIconFont.icons[0]!.icon;

/** The riyal sign, the glyph "ryial" of the icon font as a drawing; it takes the caller's `fill`. */
export const sarIcon = `<svg width="24" height="24" viewBox="${(sign.width - 1024) / 2} 0 1024 1024"><path d="${sign.paths.join('')}"/></svg>`;

export const monyWalletSvg = outline(wallet);
export const refrealCodeSVG = outline(
  'M11.65 2.75H5.5A2.75 2.75 0 0 0 2.75 5.5v6.15c0 .75.3 1.45.8 1.95l6.85 6.85a2.75 2.75 0 0 0 3.9 0l6.15-6.15a2.75 2.75 0 0 0 0-3.9L13.6 3.55a2.75 2.75 0 0 0-1.95-.8zM7.3 7.5h.4M7.5 7.3v.4',
  { color: gray },
);
export const HalvioProSvg = outline(
  'M5.75 7.25h12.5a3 3 0 0 1 3 3v7.25a3 3 0 0 1-3 3H5.75a3 3 0 0 1-3-3v-7.25a3 3 0 0 1 3-3zM8.25 7.25V6A2.5 2.5 0 0 1 10.75 3.5h2.5a2.5 2.5 0 0 1 2.5 2.5v1.25M2.75 12.25c2.85 1.35 5.95 2 9.25 2s6.4-.65 9.25-2M12 13v2.75',
);

const medal = (rim: string, face: string) =>
  picture(
    48,
    48,
    `<circle cx="24" cy="24" r="22" fill="${rim}"/><circle cx="24" cy="24" r="18" fill="${face}"/><g transform="translate(10.8 11.5) scale(1.1)"><path fill="#FFFFFF" stroke="#FFFFFF" d="${crown}"/></g><path stroke="#FFFFFF" stroke-width="2" d="M16.5 34.25h15"/>`,
  );

export const halvioPlusGoldIcon = medal('#FFEEC3', '#FEB603');
export const halvioPlusSilverIcon = medal('#E4E6E9', '#A9B1C0');

export const remainingIcon = outline(wallet, { color: blue });
export const earnedIcon = outline(`${circle(9, 9, 6.25)}M17.3 9.65a6.25 6.25 0 1 1-7.65 7.65M7.75 7.25H9v4`, {
  color: blue,
});
