import { type ComponentType } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { type LocalText } from '@/server/app-types';

interface ZiriduMedicalTestBottomSheetProps {
  /** Receives the room that the folded card takes. */
  treatmentPlanBannerHeight: SharedValue<number>;
  ziriduOrderId: string;
  consultantName: LocalText;
}

/**
 * Laboratory tests that a consultant has asked for, at the lower edge of the home. While there is no such card, the home
 * shows the next one.
 */
export const ZiriduMedicalTestBottomSheet: ComponentType<ZiriduMedicalTestBottomSheetProps> | undefined =
  undefined;
