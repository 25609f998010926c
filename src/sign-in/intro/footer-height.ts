import { height } from '@/foundation/sizing';

/** The pages leave this much room for the footer over them. */
export const FOOTER_HEIGHT = height(190);
