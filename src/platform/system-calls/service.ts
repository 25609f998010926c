import { type SystemCalls } from './types';

const nothing = () => () => {};

/** Holds the place of the call screens. */
export const service: SystemCalls = {
  prepare: async () => 'ready',
  openAccountSettings() {},
  onPush: nothing,
  onToken: nothing,
  show() {},
  onAnswered: nothing,
  onEnded: nothing,
  bringToFront() {},
  end() {},
  endAll() {},
};
