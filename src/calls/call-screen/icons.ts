import { blue, outline } from '@/ui-kit/icons/draw';
import { person, writtenPage } from '@/ui-kit/icons/shapes';

/** A person comes or goes. */
export const joiningIcon = outline(person, { color: blue });
export const planIcon = outline(writtenPage, { color: blue });
