import { width } from '@/foundation/sizing';

/** The shield is drawn on 340 by 369 points of its own, which all follow the width. */
export const unit = width;
