import { outline } from '@/ui-kit/icons/draw';
import { handset } from '@/ui-kit/icons/shapes';

export const answerIcon = outline(handset, { color: 'white' });
