import { type DimensionValue } from 'react-native';
import { TOUCH } from '@/foundation/look';

/** The room that a low target needs above and below, so that a finger can hit it. */
export function missingHeight(drawn: DimensionValue | undefined) {
  if (typeof drawn !== 'number' || drawn >= TOUCH) return undefined;
  const side = (TOUCH - drawn) / 2;
  return { top: side, bottom: side };
}
