import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { Row } from '@/ui-kit/view/Row';

interface QuestionFooterProps {
  /** From 0 to 1. */
  progress: number;
  label: string;
  /** Nothing was answered yet: the button can be pressed, but isn't blue, so as not to hurry the patient. */
  isQuiet?: boolean;
  isBusy?: boolean;
  /** Of `recordedAs`. */
  tag?: object;
  onPress: () => void;
}

/** How far the questions have come, and the way on. */
export function QuestionFooter({ progress, label, isQuiet, isBusy, tag, onPress }: QuestionFooterProps) {
  return (
    <View>
      <ProgressLine progress={progress} label={strings.progressOfQuestions} />
      <Row justifyContent="flex-end" style={styles.row}>
        <ActionButton
          {...tag}
          kind={isQuiet ? 'secondary' : 'main'}
          btnText={label}
          isLoading={isBusy}
          onPress={onPress}
          btnStyle={styles.button}
        />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...phoneWidth,
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
    // The card of a running session lies right above the line, not on it.
    paddingTop: down.near,
  },
  button: { minWidth: width(132), paddingHorizontal: across.apart },
});
