import { useAfter, usePatient } from '@/foundation/here';
import { useAppDispatch } from '@/foundation/store';
import { setSnackBarStatus, useSnackBarStatusSelector } from '@/foundation/store/slices/snack-bar-status';
import { useNoLoginUser } from '@/server/account';
import { asMoment, localText } from '@/server/app-types';
import { useMemberOffer } from '@/server/membership';
import { useValidatePromocode } from '@/server/wallet';
import { useIsAhead } from '@/shared/use-is-ahead';

/** Whether the patient's own code for the first session can be offered here. The other bars of home learn of it. */
export function useFirstTimePromo() {
  const isGuest = useNoLoginUser();
  const patient = usePatient();
  const code = isGuest ? '' : (patient?.firstTimePromo ?? '');
  const extra = patient?.promocodeExtraData;
  const { data: validation } = useValidatePromocode({ promoCode: code });
  // A member's discount takes the place of codes: checkout would have no field for this one.
  const isMember = useMemberOffer().amount > 0;
  const { firstPromoCodeHide: isHidden, firstPromoCodeUserDisable: isDismissed } =
    useSnackBarStatusSelector();
  const firstPromoCode = useIsAhead(asMoment(extra?.promocodeEndDate)) && !isHidden && !isDismissed;

  const dispatch = useAppDispatch();
  useAfter(300, () => dispatch(setSnackBarStatus({ firstPromoCode })), [firstPromoCode]);

  if (!code || isMember || !validation?.isValid || !firstPromoCode) return undefined;
  return { code, amount: extra?.amount ?? 0, duration: localText(extra?.durationText) };
}
