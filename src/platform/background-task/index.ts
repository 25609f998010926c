/**
 * Android ends an app that is behind others, and a call with it, unless the app runs a task with a notice.
 * There is one task: a new one replaces the last. Elsewhere this does nothing.
 */
export { startTask, stopTask } from './task';
export type { TaskNotice } from './types';
