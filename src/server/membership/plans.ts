import { within } from '@/foundation/here';
import { asList, asRecord } from '@/server/app-types';
import { http } from '@/server/client';
import { useServerMutation, useServerQuery } from '@/server/query';
import { type HalvioPlusPlan, loadHalvioPlusSubscription, readPlan } from './usage';

export async function getHalvioPlusPlans(): Promise<HalvioPlusPlan[]> {
  const { data } = asRecord((await http.get<unknown>('v2.0/api/halvio-plus-plans')).data);
  if (!Array.isArray(data)) throw new Error('no-data');
  return asList(data, readPlan);
}

/** Read at every visit: checkout shows the price that it gets from here, but the server charges today's. */
export const useHalvioPlusPlans = () =>
  useServerQuery({ queryKey: ['halvio-plus-plans'], queryFn: getHalvioPlusPlans, gcTime: 0 });

/** Milliseconds. The patient can't leave before the answer, but can look it up afterwards. */
const ENDING = 30_000;

export const deleteHalvioPlusApi = (patientId: string) =>
  http.delete('api/halvio-plus', { params: { patientId }, timeout: ENDING });

/** Ends the membership at once. */
export const useDeleteHalvioPlus = (patientId: string) =>
  useServerMutation({ mutationFn: () => deleteHalvioPlusApi(patientId) });

/** Milliseconds that a purchase waits for the membership at most. */
const PATIENCE = 5000;

/** Asked before a plan is bought, so that nobody pays for two. If it can't be read, the purchase goes on. */
export const isMemberAlready = () =>
  within(PATIENCE, loadHalvioPlusSubscription()).then(
    (usage) => Boolean(usage && !usage.expired),
    () => false,
  );
