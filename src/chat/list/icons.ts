import { blue, clockHands, outline, ring } from '@/ui-kit/icons/draw';

export const clockIcon = outline(ring + clockHands, { color: blue, size: 20 });
