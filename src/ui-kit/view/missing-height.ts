import { type DimensionValue } from 'react-native';
import { TOUCH } from '@/foundation/look';

/** What a target of this height has to take above and below itself, so that a finger finds it. */
export function missingHeight(drawn: DimensionValue | undefined) {
  if (typeof drawn !== 'number' || drawn >= TOUCH) return undefined;
  const side = (TOUCH - drawn) / 2;
  return { top: side, bottom: side };
}
