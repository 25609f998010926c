import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type Offer, type OfferedPackage } from './plan-offer';
import { TreatmentPlanBanner } from './TreatmentPlanBanner';

interface TreatmentPlanBannerModalProps {
  /** Of `useSheet`; it opens with the plan and the packages that go with it. */
  state: SheetState<{ data: Offer; packages: OfferedPackage[] }>;
}

/** A plan on offer, as a sheet of its own. */
export const TreatmentPlanBannerModal = ({ state }: TreatmentPlanBannerModalProps) => (
  <Sheet state={state} title={strings.withYouOnWellnessJourney} hidesTitle isTall>
    {(offered) => <TreatmentPlanBanner isModal {...offered} onLaterPressed={state.onClose} />}
  </Sheet>
);
