/*
 * Builds the SVG strings for the wallet, codes, earnings and membership medals, and takes the
 * currency sign from the icon font's record instead of drawing it again.
 */
import { currencyIconFont } from '@/foundation/theme/currency-icon-font';
import { blue, circle, gray, outline, picture } from './draw';
import { briefcase, crown, tag, wallet } from './shapes';

/**
 * Expects the sign to be the first glyph; with an empty list the import itself would fail. A width
 * of 878 makes the view box below start at -73, which centres the sign in its square.
 */
const sign = currencyIconFont.icons[0]!.icon;

/** The riyal sign, drawn like the glyph "ryial" of the icon font. It takes the caller's `fill`. */
export const sarIcon = `<svg width="24" height="24" viewBox="${(sign.width - 1024) / 2} 0 1024 1024"><path d="${sign.paths.join('')}"/></svg>`;

export const monyWalletSvg = outline(wallet);
export const refrealCodeSVG = outline(tag, { color: gray });
export const HalvioProSvg = outline(briefcase);

/**
 * The face has radius 18 on a rim of 22, which leaves a band of 4 visible.
 */
const medal = (rim: string, face: string) =>
  picture(
    48,
    48,
    `<circle cx="24" cy="24" r="22" fill="${rim}"/><circle cx="24" cy="24" r="18" fill="${face}"/><g transform="translate(10.8 11.5) scale(1.1)"><path fill="#FFFFFF" stroke="#FFFFFF" d="${crown}"/></g><path stroke="#FFFFFF" stroke-width="2" d="M16.5 34.25h15"/>`,
  );

export const halvioPlusGoldIcon = medal('#FFEEC3', '#FEB603');
export const halvioPlusSilverIcon = medal('#E4E6E9', '#A9B1C0');

export const remainingIcon = outline(wallet, { color: blue });
/**
 * The second coin is an open arc: outlines have no filling that could hide the part behind the
 * first.
 */
export const earnedIcon = outline(`${circle(9, 9, 6.25)}M17.3 9.65a6.25 6.25 0 1 1-7.65 7.65M7.75 7.25H9v4`, {
  color: blue,
});
