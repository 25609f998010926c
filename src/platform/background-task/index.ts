/**
 * Android ends an app that is behind others, and with it a call, unless it runs a task under a notice. There is one
 * task: a new one takes the place of the last. Elsewhere this does nothing.
 */
export { startTask, stopTask } from './task';
export type { TaskNotice } from './types';
