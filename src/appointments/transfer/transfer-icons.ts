import { circle, outline } from '@/ui-kit/icons/draw';

const look = { size: 20, grid: 20, weight: 1.5 };

export const checkIcon = outline('M4.5 10.5l3.75 3.75L15.5 6.5', look);
export const infoIcon = outline(`${circle(10, 10, 7.5)}M10 9.25v4M10 6.5v.01`, look);
