import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { RenderText } from '../details/RenderText';
import { type Instructions } from './card-actions';

interface InstructionsModalProps {
  state: SheetState<Instructions>;
  animatedValue: ReportHolder;
}

/** What the consultant recommends after a session. */
export function InstructionsModal({ state, animatedValue }: InstructionsModalProps) {
  return (
    <Sheet isTall state={state} title={strings.recommendation} animatedValue={animatedValue}>
      {({ text, program }: Instructions) => (
        <View {...hiddenFromRecordings} style={styles.page}>
          {program ? (
            <VariantView variant="Gray02" style={styles.program}>
              <AppText look="text" strong>
                {program.name}
              </AppText>
              <AppText look="note" variant="GrayBase">
                {program.label}
              </AppText>
            </VariantView>
          ) : null}
          <ScrollView contentContainerStyle={styles.text}>
            <RenderText text={text} />
          </ScrollView>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  program: {
    marginHorizontal: across.edge,
    marginTop: down.close,
    padding: across.near,
    borderRadius: corner.box,
    gap: down.tight,
  },
  text: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
