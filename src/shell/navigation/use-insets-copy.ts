import { useState } from 'react';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';

const edges = ['top', 'bottom', 'left', 'right'] as const;

/** The device's insets, the same record for as long as none of the four changes. */
export function useInsetsCopy(): EdgeInsets {
  const device = useSafeAreaInsets();
  const [copy, setCopy] = useState(device);
  if (edges.every((edge) => copy[edge] === device[edge])) return copy;
  setCopy(device);
  return device;
}
