/*
 * Shows a folding card for prescribed tests and, at a press, opens their order as the server has
 * it now. `start` fetches the order and chooses what to open: its details, the message that it is
 * paid, or a general error. `locked` runs `start` under the key `READING`, and `useLocked` with
 * the same key shows the button as loading. The windows stand beside the card rather than inside
 * it, since `isShown` governs the card alone.
 */
import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { rememberPlace } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type LocalText, localText } from '@/server/app-types';
import { getZiriduOrderyId, type ZiriduOrderRecord } from '@/server/medical';
import { FoldingBanner } from '@/shared/FoldingBanner';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { prescribedTestsIcon } from '../icons';
import { MedicalTestModalDetails } from '../orders/MedicalTestModalDetails';

interface ZiriduMedicalTestBottomSheetProps {
  ziriduOrderId: string;
  /** Who asks for the tests. */
  consultantName: LocalText;
  /** It is the card's turn. What the patient has opened from it stays open when another one takes its place. */
  isShown: boolean;
  /** Receives the room that the folded card takes. */
  treatmentPlanBannerHeight: SharedValue<number>;
}

/**
 * `locked` and `useLocked` must be given the same key, or the button wouldn't show that the order
 * is being read. As a constant of the module it is shared by all cards, whichever order they stand
 * for.
 */
const READING = 'order from home';

/** Laboratory tests that a consultant has asked for, at the lower edge of the home. */
export function ZiriduMedicalTestBottomSheet(props: ZiriduMedicalTestBottomSheetProps) {
  const { ziriduOrderId, consultantName, isShown, treatmentPlanBannerHeight } = props;
  const isReading = useLocked(READING);
  const tests = useSheet<ZiriduOrderRecord>();
  const problem = useSheet<string>();

  // Read again at every press: it may have been paid on another device.
  const start = async () => {
    // Taken before the request, so that it marks where the patient pressed and not where they are
    // when the answer comes.
    const isStillHere = rememberPlace();
    // Each outcome is a function that opens a window later, so that one check after the wait
    // covers them all. The second argument of `then` handles a failed request: its outer function
    // receives the failure, and the inner one is what opens the error.
    const show = await getZiriduOrderyId(ziriduOrderId).then(
      ({ order }) => {
        if (order?.isPaid) return () => problem.open(strings.sendTestRequestBefore);
        return order ? () => tests.open(order) : undefined;
      },
      () => () => problem.open(strings.someThingWentWrong),
    );
    // A patient who has gone elsewhere in the meantime isn't interrupted by a window, whatever the
    // answer was.
    if (isStillHere()) show?.();
  };

  return (
    <>
      {isShown ? (
        <FoldingBanner
          label={strings.laboratoryTestsWerePrescribed}
          start={<AppIcon icon={prescribedTestsIcon} size={32} />}
          title={
            <AppText look="text" strong>
              {strings.laboratoryTestsWerePrescribed}
            </AppText>
          }
          treatmentPlanBannerHeight={treatmentPlanBannerHeight}
        >
          {() => (
            <View style={styles.contents}>
              <AppText look="text" {...hiddenFromRecordings}>
                {strings.medicalTestBottomSheetDetails(localText(consultantName))}
              </AppText>
              <ActionButton
                btnText={strings.startNow2}
                isLoading={isReading}
                onPress={() => void locked(READING, start)}
              />
            </View>
          )}
        </FoldingBanner>
      ) : null}
      <MedicalTestModalDetails state={tests} />
      <ErrorWindow state={problem} />
    </>
  );
}

const styles = StyleSheet.create({
  contents: {
    ...phoneWidth,
    gap: down.edge,
    paddingHorizontal: across.edge,
    paddingVertical: down.edge,
  },
});
