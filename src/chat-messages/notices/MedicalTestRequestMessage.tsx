/*
 * Draws the card about laboratory tests and opens what belongs to it. A press on its button
 * fetches the order by its id; then the kind of message and the payment decide between the order's
 * details, its results and an explanation. The three windows go through queued sheets, and an
 * answer that comes after the patient has left the screen opens none of them.
 */
import { useEffect, useRef, useState } from 'react';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { MedicalTestModal, MedicalTestModalDetails, openResult } from '@/medical/laboratory/orders';
import { asText, textOf } from '@/server/app-types';
import { getZiriduOrderyId, type ZiriduOrderRecord } from '@/server/medical';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { PlainText } from '@/ui-kit/view/Plain';
import { laboratoryIcon } from '../icons';
import { NoticeCard, CardButton, useNoticeStyles } from './cards';

/** Tests that the consultant asks for, or their results. */
export function MedicalTestRequestMessage({ item }: { item: ChatDisplayMessage }) {
  const look = useNoticeStyles();
  return (
    <NoticeCard
      isAtStart
      icon={laboratoryIcon}
      title={strings.medicalTestRequestMessageTitle}
      timeLabel={item.timeLabel}
    >
      <PlainText style={look.text}>{textOf(item.newMessage)}</PlainText>
      <ShowTests orderId={asText(item.order)} isDone={item.type === 'ZIRIDU_ANALYSIS_COMPLETED'} />
    </NoticeCard>
  );
}

interface ShowTestsProps {
  orderId: string;
  /** The results are there. */
  isDone: boolean;
}

function ShowTests({ orderId, isDone }: ShowTestsProps) {
  const navigation = useRootNavigation();
  const [isLooking, setIsLooking] = useState(false);
  // The patient may have opened something else meanwhile, and phones open no window beside another one.
  const order = useQueuedSheet<ZiriduOrderRecord>();
  const results = useQueuedSheet<ZiriduOrderRecord>();
  const problem = useQueuedSheet<string>();
  // A ref and not state, because code that is still waiting for the server must read the present
  // value.
  const isHere = useRef(true);
  useEffect(() => {
    // Set again on each run: in development, strict mode runs the cleanup and then the effect once
    // more on the same ref, which would otherwise stay false.
    isHere.current = true;
    return () => void (isHere.current = false);
  }, []);

  const open = (found: ZiriduOrderRecord) => {
    // Without results, a paid order gives a message and an unpaid one its details. With results,
    // payment is not looked at.
    if (!isDone) return found.isPaid ? problem.open(strings.sendTestRequestBefore) : order.open(found);
    openResult(found, results.open);
  };
  const look = async () => {
    if (!orderId) return;
    setIsLooking(true);
    // A function, so that it is evaluated after the wait and not before it.
    const isWaiting = () => isHere.current && navigation.isFocused();
    try {
      const { order: found } = await getZiriduOrderyId(orderId);
      if (found && isWaiting()) open(found);
    } catch {
      if (isWaiting()) problem.open(strings.someThingWentWrong);
    } finally {
      // Runs after success, failure and a late answer alike, so the button never stays in its
      // loading state.
      setIsLooking(false);
    }
  };
  return (
    <>
      <CardButton label={strings.showTests} isLoading={isLooking} onPress={() => void look()} />
      <MedicalTestModalDetails state={order} />
      <MedicalTestModal state={results} />
      <ErrorWindow state={problem} />
    </>
  );
}
