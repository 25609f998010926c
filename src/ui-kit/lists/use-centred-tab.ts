import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';
import { useIsBigScreen } from '@/foundation/sizing';
import { type SidewaysRowHandle } from './sideways-row-props';

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

interface CentredTab {
  row: RefObject<SidewaysRowHandle | null>;
  selectedIndex: number;
  count: number;
  /** The space between the tabs, and that before the first one. */
  gap: number;
  edge: number;
}

/** Moves the chosen tab of a `SidewaysRow` to the middle, once the widths of all tabs are known. */
export function useCentredTab({ row, selectedIndex, count, gap, edge }: CentredTab) {
  const { screenWidth } = useIsBigScreen();
  const still = useReducedMotion();
  // Empty while another screen hides the bar, so that the chosen tab is in the middle when it comes back.
  const widths = useRef<number[]>([]);
  const centre = useEffectEvent(() => {
    const known = widths.current;
    if (Array.from({ length: count }).some((_tab, index) => !known[index])) return;
    const middle = sum(known.slice(0, selectedIndex)) + known[selectedIndex]! / 2;
    row.current?.scrollTo(middle + selectedIndex * gap + edge - screenWidth / 2, !still);
  });
  const [measured, setMeasured] = useState(0);
  useEffect(() => centre(), [selectedIndex, screenWidth, measured]);
  return (index: number, tabWidth: number) => {
    if (!widths.current[index] && tabWidth) setMeasured((times) => times + 1);
    widths.current[index] = tabWidth;
  };
}
