import { type ComponentType } from 'react';
import { type Insets } from 'react-native';

/** Phones enlarge the touch target themselves. */
export const HitArea: ComponentType<{ slop: Insets | number | null | undefined }> = () => null;
