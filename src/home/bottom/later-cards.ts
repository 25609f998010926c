import { type ComponentType } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { type LocalText } from '@/server/app-types';
import { type EventRecord } from '@/server/events';

/*
 * Places of cards that come with their features. The choice at the lower edge of home knows them already; while a card
 * is missing, what it would show hides nothing else.
 */

export const ZiriduMedicalTestBottomSheet: LaterCard<{
  treatmentPlanBannerHeight: SharedValue<number>;
  ziriduOrderId: string;
  consultantName: LocalText;
}> = undefined;

export const OngoingSupportGroup: LaterCard<{ event: EventRecord }> = undefined;

type LaterCard<Props> = ComponentType<Props> | undefined;
