import { blue, outline } from '@/ui-kit/icons/draw';
import { clock } from '@/ui-kit/icons/shapes';

export const clockIcon = outline(clock, { color: blue, size: 20 });
