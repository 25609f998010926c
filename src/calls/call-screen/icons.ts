import { blue, outline, page, person } from '@/ui-kit/icons/draw';

/** A person comes or goes. */
export const joiningIcon = outline(person, { color: blue });
export const planIcon = outline(`${page}M8.5 12.5h7M8.5 16h4.5`, { color: blue });
