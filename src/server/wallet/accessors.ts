import { useIsBigScreen } from '@/foundation/sizing';
import { useUserId } from '@/server/account';
import { validatePromoCodeApi } from '@/server/appointments/requests';
import {
  extendResult,
  pageUnlessLast,
  queryClient,
  queryKey,
  usePagedQuery,
  useScrollInfiniteQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { type GiftedPromoCode } from './records';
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
const WALLET = 'transactions-list';

/** Of the number as it is stored: 1.115 lies just below that half, and multiplying would lift it onto it. */
const inHundredths = (total: number) => Number(total.toFixed(2));

function useTotal(name: 'balanceTotal' | 'cashBackTotal', load: (patientId: string) => Promise<number>) {
  const patientId = useUserId();
  const { data, isLoading, refetch } = useServerQuery({
    queryKey: [WALLET, patientId, name],
    queryFn: () => load(patientId ?? ''),
    enabled: Boolean(patientId),
    select: inHundredths,
  });
  return { data, isLoading, refetch };
}

export const useWallet = () => useTotal('balanceTotal', getWallet);
export const useCashBack = () => useTotal('cashBackTotal', getCashBack);

/** `kind` is the wallet's tab: "balance", "transaction" or "cashback". */
export function useTransactions(kind = 'balance') {
  const patientId = useUserId();
  const pageSize = useIsBigScreen().isBigScreen ? 20 : 10;
  const key = [WALLET, patientId, kind, pageSize];
  const result = usePagedQuery({
    queryKey: key,
    loadPage: (page) => getTransactions(patientId ?? '', kind, page, pageSize),
    nextPage: pageUnlessLast,
    enabled: Boolean(patientId),
  });
  return extendResult(result, {
    get total() {
      return result.lastPage?.total;
    },
  });
}

export const useRestoreTransactions = () =>
  useServerMutation({
    mutationFn: restoreTransactions,
    onSuccess: () => void queryClient.invalidateQueries({ queryKey: queryKey(WALLET) }),
  });

export const useActiveCashBack = () =>
  useServerQuery({ queryKey: ['active-cashback'], queryFn: getActiveCashBackApi });

export function useRedeemableCashback({ disabled = false }: { disabled?: boolean } = {}) {
  const result = useServerQuery({
    queryKey: ['redeemable-cashback'],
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

export function useGiftedPromoCode() {
  const result = useServerQuery({ queryKey: ['gifted-promo-code'], queryFn: getGiftedPromoCode });
  return extendResult(result, {
    get data(): GiftedPromoCode {
      return result.data ?? nothingYet;
    },
  });
}

export const useValidatePromocode = ({ promoCode }: { promoCode?: string }) =>
  useServerQuery({
    queryKey: ['gift-promo-code-validate'],
    queryFn: () => validatePromoCodeApi({ promoCode: promoCode ?? '' }),
    enabled: Boolean(promoCode),
    retry: false,
    retryDelay: 0,
    gcTime: 0,
  });

export const useSendGift = () => useServerMutation({ mutationFn: sendGiftApi });

export const useGetPayments = () =>
  useScrollInfiniteQuery({ name: 'payments', fetcher: GetPaymentDetailsAPI });
