import { asFlag, asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';

/** Whether the patient has had every session of a program, and has rated it. */
export async function getProgramProgress(subscriptionId: string) {
  const { data } = await http.get<unknown>(path`api/is-program-finished?id=${subscriptionId}`);
  const { isFinished, rate } = asRecord(data);
  return { isFinished: asFlag(isFinished), isRated: Boolean(rate) };
}
