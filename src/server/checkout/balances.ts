import {
  getHalvioPlusSubscriptionApi,
  halvioPlusSubscriptionKey,
  type HalvioPlusUsage,
} from '@/server/membership';
import { queryClient } from '@/server/query';
import { getCashBack, getRedeemableCashback, redeemableCashbackKey, walletKey } from '@/server/wallet';

/** What lowers prices until it is used up, perhaps on another device. Nothing of what isn't known. */
export type Balances = {
  usage?: HalvioPlusUsage | null;
  /** What the patient has earned by invitations. */
  referral?: number;
  /** The part of the wallet that was given as cashback. */
  cashback?: number;
};

type Read = { [Name in keyof Balances]-?: (patientId: string) => Promise<Balances[Name]> };

/** A request that waits for a connection, or is sent again and again, would keep a payment waiting. */
const read: Read = {
  async usage() {
    const usage = await getHalvioPlusSubscriptionApi();
    queryClient.setQueryData(halvioPlusSubscriptionKey(), usage);
    return usage;
  },
  async referral() {
    const redeemable = await getRedeemableCashback();
    queryClient.setQueryData(redeemableCashbackKey(), redeemable);
    return redeemable.remaining;
  },
  async cashback(patientId) {
    const cashback = await getCashBack(patientId);
    queryClient.setQueryData(walletKey(patientId, 'cashBackTotal'), cashback);
    return cashback;
  },
};

/** Reads some of them anew, for every screen that shows them. */
export async function readBalances(names: (keyof Balances)[], patientId: string): Promise<Balances> {
  const entries = names.map(async (name) => [name, await read[name](patientId)] as const);
  return Object.fromEntries(await Promise.all(entries)) as Balances;
}
