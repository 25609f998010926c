import { notePatient, patientId, rememberPlace } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { readBalances } from '@/server/checkout';
import { errorText, settled, writeErrorText } from '@/server/failures';
import { type HalvioPlusUsage, isPaidByPlus, readUsageSoon } from '@/server/membership';
import { readPurchase } from '@/server/payments';
import { useGuestStep } from '@/shared/guest-step';

/** What a page offers to join. */
export type Offer<Item> = {
  kind: 'event' | 'course';
  /** Reads it as the server has it now, for the page too. */
  read: () => Promise<Item>;
  isJoined: (item: Item) => boolean;
  /** Why nobody can join any more. */
  closed?: (item: Item) => string | undefined;
  /** It is free for everybody. */
  isFree?: (item: Item) => boolean;
  /** How many of its kind the membership has paid for; nothing where it pays for none of them. */
  countOf: (usage: HalvioPlusUsage, item: Item) => number | undefined;
  /** Takes a place without a payment. Gives the reply's body. */
  send: (item: Item) => Promise<unknown>;
  /** Shows it as joined wherever it is listed, also when the patient has left. */
  refresh: (item: Item) => void;
  /** The patient has a place, and still looks at the page. */
  onJoined: (item: Item, isWithPlus: boolean) => void;
  /** It has to be paid. */
  checkOut: (item: Item) => void;
  /** Nothing was joined: shows why. */
  onFail: (text: string) => void;
};

/** Beside a place, the server answers with a refusal or with a page to pay on. */
function hasPlace(kind: Offer<unknown>['kind'], reply: unknown) {
  if (kind === 'course') return readPurchase('order', reply).state === 'paid';
  return !['refused', 'page'].includes(readPurchase('event', reply).state);
}

/**
 * Joins an event or a course: at once where it is free or the membership pays, else by way of the payment
 * screen. Each press reads both again, since what the page shows may be days old, or a guest's: nobody pays
 * for what they have joined, or for what is free, and nothing that was called free takes money.
 *
 *   const { join, isJoining } = useJoining({ kind: 'course', read, isJoined, … });
 */
export function useJoining<Item>(offer: Offer<Item>) {
  const navigation = useRootNavigation();
  const isJoining = useLocked('purchase');

  async function takePlace(item: Item) {
    const reply = offer.send(item).then((body) => hasPlace(offer.kind, body));
    try {
      const isTaken = await settled(reply, {
        find: async () => offer.isJoined(await offer.read()) || undefined,
      });
      return isTaken ? undefined : strings.someThingWentWrong;
    } catch (failure) {
      return writeErrorText(failure);
    }
  }

  async function go() {
    const isStillHere = rememberPlace();
    const isSamePatient = notePatient();
    const fail = (text: string) => {
      if (isStillHere()) offer.onFail(text);
    };
    if (!store.getState().network.isConnected) return fail(strings.makeSureYourConnected);
    // Without the membership there is a price.
    const membership = readBalances(['usage'], patientId() ?? '').catch(() => undefined);
    let item: Item;
    try {
      item = await offer.read();
    } catch (failure) {
      return fail(errorText(failure));
    }
    if (offer.isJoined(item)) return isSamePatient() ? offer.refresh(item) : undefined;
    const reason = offer.closed?.(item);
    if (reason) return fail(reason);
    const isFree = Boolean(offer.isFree?.(item));
    const usage = isFree ? undefined : (await membership)?.usage;
    if (!isStillHere()) return undefined;
    const isWithPlus = isPaidByPlus(usage ? offer.countOf(usage, item) : undefined);
    if (!isFree && !isWithPlus) return offer.checkOut(item);

    const problem = await takePlace(item);
    if (!isSamePatient()) return undefined;
    if (problem) return fail(problem);
    offer.refresh(item);
    if (isWithPlus) readUsageSoon();
    if (isStillHere()) offer.onJoined(item, isWithPlus);
  }

  const join = useGuestStep(() => {
    // A guest may have left the page while the app was learning who they are.
    if (navigation.isFocused()) void locked('purchase', go);
  });
  return { join, isJoining };
}
