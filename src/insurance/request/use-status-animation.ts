import { useEffect, useEffectEvent, useState } from 'react';
import {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { type Palette, useColors } from '@/foundation/theme';
import { InsuranceRequestStatus } from './request-status';

const { INSURANCE_PENDING, INSURANCE_REQUEST, INSURANCE_REJECTED, INSURANCE_ACCEPTED } =
  InsuranceRequestStatus;

export type Step = 1 | 2 | 3;

type Numbers = {
  /** Where the line's green begins to fade, and where it has gone, in heights of the line. */
  y1: number;
  y2: number;
  /** Of the colour that lies over the line. */
  opacity: number;
  /** Where the circles are on their way from grey to the colour of the status; the third step has four of them. */
  check: number;
};

const at = (y1: number, y2: number, opacity: number, check: number): Numbers => ({ y1, y2, opacity, check });

/** Where each row comes to rest. */
const targets: Record<InsuranceRequestStatus, Record<Step, Numbers>> = {
  [INSURANCE_PENDING]: { 1: at(0, 1, 0, 1), 2: at(0, 0, 0, 0), 3: at(0, 0, 0, 0) },
  [INSURANCE_REQUEST]: { 1: at(1, 2, 0, 1), 2: at(0, 1, 0.5, 1), 3: at(0, 0, 0, 0.5) },
  [INSURANCE_REJECTED]: { 1: at(1, 2, 0, 1), 2: at(0, 1, 0.5, 1), 3: at(0, 0, 0, 1) },
  [INSURANCE_ACCEPTED]: { 1: at(1, 2, 0, 1), 2: at(1, 2, 0, 1), 3: at(0, 0, 0, 1.5) },
};

const DURATION = 2000;

/** One row after another: milliseconds until a row begins to follow a change. */
function getDelay(before: InsuranceRequestStatus, now: InsuranceRequestStatus, step: Step) {
  if (before === now) return { 1: 200, 2: 0, 3: 0 }[step];
  if (before === INSURANCE_PENDING) return { 1: 0, 2: 400, 3: 1000 }[step];
  return now === INSURANCE_PENDING ? { 1: 400, 2: 1000, 3: 0 }[step] : 0;
}

/** The colours of the third step at rest: of its check circle, then of the large one. */
const restOf = (colors: Palette, status: InsuranceRequestStatus) =>
  ({
    [INSURANCE_PENDING]: [colors.Gray02, colors.Gray02],
    [INSURANCE_REQUEST]: [colors.BlueBase, colors.Blue03],
    [INSURANCE_REJECTED]: [colors.RedBase, colors.Red02],
    [INSURANCE_ACCEPTED]: [colors.GreenBase, colors.GreenBase],
  })[status] as [string, string];

/**
 * Moves one row of the request's steps. Every opening begins as if nothing was sent yet, and a change goes on from
 * wherever the last one has come to.
 */
export function useStatusAnimation(status: InsuranceRequestStatus, step: Step) {
  const colors = useColors();
  const [change, setChange] = useState({ before: INSURANCE_PENDING, now: status });
  if (change.now !== status) setChange({ before: change.now, now: status });

  const y1 = useSharedValue(0);
  const y2 = useSharedValue(0);
  const opacity = useSharedValue(0);
  const check = useSharedValue(0);
  const move = useEffectEvent(() => {
    const to = targets[status][step];
    const lead = (value: number, group = step) =>
      withDelay(getDelay(change.before, change.now, group), withTiming(value, { duration: DURATION }));
    y1.set(lead(to.y1));
    y2.set(lead(to.y2));
    // It tells of the insurer's answer, so it comes with the last row.
    opacity.set(lead(to.opacity, 3));
    check.set(lead(to.check));
  });
  useEffect(() => move(), [status]);

  const isLast = step === 3;
  // From the lower of the two ends to the higher one, whichever way it goes.
  const ends = [change.before, change.now]
    .map((end) => ({ check: targets[end][3].check, rest: restOf(colors, end) }))
    .toSorted((a, b) => a.check - b.check);
  const [low, high] = ends as [(typeof ends)[0], (typeof ends)[0]];
  const isStill = low.check === high.check;
  const range = isLast ? [low.check, isStill ? low.check + 1 : high.check] : [0, 1];
  const small = isLast ? [low.rest[0], high.rest[0]] : [colors.Gray02, colors.GreenBase];
  const large = isLast ? [low.rest[1], high.rest[1]] : small;

  return {
    /** The green of the line, and below it the green that fades. */
    fullStyle: useAnimatedStyle(() => ({ height: `${100 * Math.min(1, y1.get())}%` })),
    fadingStyle: useAnimatedStyle(() => ({
      top: `${100 * y1.get()}%`,
      height: `${100 * Math.max(0, y2.get() - y1.get())}%`,
    })),
    tintStyle: useAnimatedStyle(() => ({ opacity: opacity.get() })),
    IconBackgroundStyle: useAnimatedStyle(
      () => ({ backgroundColor: interpolateColor(check.get(), range, small) }),
      [range, small],
    ),
    IconOpacityStyle: useAnimatedStyle(() => ({
      opacity: interpolate(check.get(), [0, 0.5, 1.5], [0, 1, 1]),
    })),
    IconRequestsBackgroundStyle: useAnimatedStyle(
      () => ({ backgroundColor: interpolateColor(check.get(), range, large) }),
      [range, large],
    ),
  };
}
