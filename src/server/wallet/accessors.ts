import { useUserId } from '@/foundation/here';
import { useIsBigScreen } from '@/foundation/sizing';
import { validatePromoCodeApi } from '@/server/appointments/requests';
import {
  extendResult,
  keyOf,
  pageUnlessLast,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { type GiftedPromoCode, type GiftTransfer, type WalletTransaction } from './records';
import {
  getActiveCashBackApi,
  getCashBack,
  getGiftedPromoCode,
  GetPaymentDetailsAPI,
  getRedeemableCashback,
  getTransactions,
  getWallet,
  restoreTransactions,
  sendGiftApi,
} from './requests';

/** Every wallet entry begins with this name, so that one call refreshes totals and views together. */
export const walletKey = keyOf('transactions-list');

/** Reads totals and views again, in the background. */
export const refreshWallet = () => queryClient.invalidateQueries({ queryKey: walletKey() });

function useTotal(name: 'balanceTotal' | 'cashBackTotal', load: (patientId: string) => Promise<number>) {
  const patientId = useUserId();
  const { data, isLoading, isFetching, isError, isPaused, refetch } = useServerQuery({
    queryKey: walletKey(patientId, name),
    queryFn: () => load(patientId ?? ''),
    enabled: Boolean(patientId),
  });
  return { data, isLoading, isFetching, isError, isPaused, refetch };
}

export const useWallet = () => useTotal('balanceTotal', getWallet);
export const useCashBack = () => useTotal('cashBackTotal', getCashBack);

/** Removes repeated entries: a new one moves all others down, so that some come again on the next page. */
function eachOnce(transactions?: WalletTransaction[]) {
  const known = new Set<string>();
  return transactions?.filter(({ _id }) => {
    const isNew = !_id || !known.has(_id);
    known.add(_id);
    return isNew;
  });
}

/** `kind` is the wallet's tab: "balance", "transaction" or "cashback". */
export function useTransactions(kind = 'balance') {
  const patientId = useUserId();
  const pageSize = useIsBigScreen().isBigScreen ? 20 : 10;
  const key = walletKey(patientId, kind, pageSize);
  const result = usePagedQuery({
    queryKey: key,
    loadPage: (page) => getTransactions(patientId ?? '', kind, page, pageSize),
    enabled: Boolean(patientId),
  });
  return extendResult(result, {
    data: eachOnce(result.data),
    get total() {
      return result.lastPage?.total;
    },
  });
}

export const useRestoreTransactions = () =>
  useServerMutation({
    mutationFn: restoreTransactions,
    onSuccess: () => void refreshWallet(),
  });

export const activeCashBackKey = keyOf('active-cashback');

export const useActiveCashBack = () =>
  useServerQuery({ queryKey: activeCashBackKey(), queryFn: getActiveCashBackApi });

export const redeemableCashbackKey = keyOf('redeemable-cashback');

export function useRedeemableCashback({ disabled = false }: { disabled?: boolean } = {}) {
  const result = useServerQuery({
    queryKey: redeemableCashbackKey(),
    queryFn: getRedeemableCashback,
    enabled: !disabled,
  });
  return extendResult(result, {
    get isLoading() {
      return !disabled && result.isLoading;
    },
  });
}

const nothingYet: GiftedPromoCode = {};

const giftedPromoCodeKey = keyOf('gifted-promo-code');

export function useGiftedPromoCode() {
  const result = useServerQuery({ queryKey: giftedPromoCodeKey(), queryFn: getGiftedPromoCode });
  return extendResult(result, {
    get data(): GiftedPromoCode {
      return result.data ?? nothingYet;
    },
  });
}

export const giftPromoCodeValidateKey = keyOf('gift-promo-code-validate');

export const useValidatePromocode = ({ promoCode }: { promoCode?: string }) =>
  useServerQuery({
    queryKey: giftPromoCodeValidateKey(),
    queryFn: () => validatePromoCodeApi({ promoCode: promoCode ?? '' }),
    enabled: Boolean(promoCode),
    retry: false,
    retryDelay: 0,
    gcTime: 0,
  });

/** A gift may have left the wallet although its reply got lost. */
export const useSendGift = () =>
  useServerMutation({
    mutationFn: (gift: GiftTransfer) => sendGiftApi(gift).finally(() => void refreshWallet()),
  });

const paymentsKey = keyOf('payments');

export const useGetPayments = () =>
  usePagedQuery({ queryKey: paymentsKey(), loadPage: GetPaymentDetailsAPI, nextPage: pageUnlessLast });
