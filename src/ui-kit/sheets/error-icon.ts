import { circle, dot, outline, red } from '@/ui-kit/icons/draw';

export const errorIcon = outline(`${circle(16, 16, 13)}M16 9.5v8${dot(16, 22.5)}`, {
  color: red,
  size: 32,
  grid: 32,
  weight: 2.5,
});
