import { blue, outline, red } from '@/ui-kit/icons/draw';
import { heart } from '@/ui-kit/icons/shapes';

const hearts = (color: string) => {
  const empty = outline(heart(), { color });
  return { empty, filled: empty.replace('fill="none"', `fill="${color}"`) };
};

export const redHeart = hearts(red);
export const whiteHeart = hearts('#FFFFFF');
export const blueHeart = hearts(blue);
