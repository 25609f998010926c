import { handset, outline } from '@/ui-kit/icons/draw';

export const answerIcon = outline(handset, { color: 'white' });
