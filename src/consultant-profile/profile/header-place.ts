import { useRtl } from '@/foundation/language';
import { looks } from '@/foundation/look';
import { fontSize, useCustomInsets, width, widthForReAnimated } from '@/foundation/sizing';
import { isIos, isPhoneApp } from '@/platform/device';

/** The blue area, or the film's picture, behind the header. */
export const BANNER = width(220);
/** The consultant's picture stands half on it. */
export const PICTURE = width(86);
/** A line of the name. */
export const NAME_LINE = Math.round(1.5 * fontSize(looks.body.size));
/** The name's distance from the top of the header's row, and from its bottom. */
export const NAME_TOP = width(19);
export const BAR = 2 * NAME_TOP + NAME_LINE;

/** How far the page scrolls until the name has reached the header. */
export function useCollapse() {
  const { top } = useCustomInsets();
  const rtl = useRtl();
  const distance = widthForReAnimated(isPhoneApp && !isIos && rtl ? 270 : 260) - top;
  /** Above the name, below the picture. */
  return { distance, nameGap: top + distance + NAME_TOP - BANNER - PICTURE / 2 };
}
