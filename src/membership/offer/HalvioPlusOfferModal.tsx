import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface HalvioPlusOfferModalProps {
  state: SheetState;
  isHalvioPlusSubscribed: boolean;
  inHomeScreen?: boolean;
}

/** Offers the membership, for instance after a press on a member's mark. Holds its place so far. */
export function HalvioPlusOfferModal({ state }: HalvioPlusOfferModalProps) {
  return (
    <Sheet state={state} title={strings.halvioPlus}>
      <LaterNotice />
    </Sheet>
  );
}
