import { type TaskNotice } from './types';

export const startTask = async (_notice: TaskNotice): Promise<void> => {};
export const stopTask = async (): Promise<void> => {};
