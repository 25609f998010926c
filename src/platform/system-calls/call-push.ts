import { type CallPush } from './types';

/** Many pushes come while the app is behind others. Those of calls say so, and name the call. */
export function callPushFrom(data: Record<string, string>): CallPush | undefined {
  return data.type === 'call' && data.uuid ? { id: data.uuid, data } : undefined;
}
