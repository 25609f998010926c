/*
 * A sheet with congratulations and one button that opens the shyness scale again. The caller owns
 * `state` and thereby decides when the sheet shows. The button passes `openScale` to `state.close`
 * instead of calling it itself, which leaves the order of closing and navigating to the sheet.
 */
import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { AppText } from '@/ui-kit/text/AppText';
import { useOpenScale } from './use-open-scale';

/** Offers the scale once more to those who have finished its course. */
export function ShynessScaleModal({ state }: { state: ReturnType<typeof useSheet> }) {
  const navigation = useRootNavigation();
  // `push` puts the scale on top, so the way back leads to the screen that holds this sheet.
  const openScale = useOpenScale(navigation.push);
  // The title is given twice: `SuccessNews` shows it, while the sheet gets it together with
  // `hidesTitle`.
  return (
    <Sheet
      state={state}
      title={strings.shynessCourseCompleteMessage}
      hidesTitle
      action={<ActionButton btnText={strings.againNow} onPress={() => state.close(openScale)} />}
    >
      <SuccessNews
        title={strings.shynessCourseCompleteMessage}
        look="subject"
        size={height(200)}
        style={styles.contents}
      >
        <AppText look="subject" weight="400" variant="BlueBase" textAlign="center">
          {strings.shynessCourseCompleteMessage2}
        </AppText>
      </SuccessNews>
    </Sheet>
  );
}

const styles = StyleSheet.create({ contents: { gap: down.apart, paddingBottom: down.apart } });
