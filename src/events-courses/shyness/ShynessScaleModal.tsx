import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { useOpenScale } from './use-open-scale';

/** Offers the scale once more to those who have finished its course. */
export function ShynessScaleModal({ state }: { state: ReturnType<typeof useSheet> }) {
  const navigation = useRootNavigation();
  const openScale = useOpenScale(navigation.push);
  return (
    <Sheet
      state={state}
      title={strings.shynessCourseCompleteMessage}
      hidesTitle
      action={<ActionButton btnText={strings.againNow} onPress={() => state.close(openScale)} />}
    >
      <View style={styles.contents}>
        <SuccessLottie size={height(200)} />
        <AppText accessibilityRole="header" look="subject" textAlign="center">
          {strings.shynessCourseCompleteMessage}
        </AppText>
        <AppText look="subject" weight="400" variant="BlueBase" textAlign="center">
          {strings.shynessCourseCompleteMessage2}
        </AppText>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ contents: { gap: down.apart, paddingBottom: down.apart } });
