import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down, looks, tall, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { isIos } from '@/platform/device';
import { localText } from '@/server/app-types';
import { type LaboratoryTest, type ZiriduOrderRecord } from '@/server/medical';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { resultTitle, ZiriduTestPage } from '../../documents/ZiriduTestPage';

interface MedicalTestModalProps {
  /** Of `useSheet`, opened with the order. */
  state: SheetState<ZiriduOrderRecord> & { close: (afterwards?: () => void) => void };
  animatedValue?: ReportHolder;
}

/** The results of a laboratory order: one document, or one for each test. */
export const MedicalTestModal = (props: MedicalTestModalProps) =>
  // Each time it begins with all tests.
  props.state.visible && props.state.value ? <Results {...props} order={props.state.value} /> : null;

function Results({ state, animatedValue, order }: MedicalTestModalProps & { order: ZiriduOrderRecord }) {
  const [ziriduTest, setZiriduTest] = useState<LaboratoryTest>();
  const isWhole = Boolean(order.fullTestResultUrl);
  const show = (test: LaboratoryTest) => {
    if (isIos) return setZiriduTest(test);
    state.close(() => navigate('ZiriduTestScreen', { ziriduTest: test }));
  };
  const title =
    isWhole || ziriduTest ? resultTitle(ziriduTest) : localText(order.package?.name) || strings.showTests;
  return (
    <Sheet
      isTall
      state={state}
      title={title}
      animatedValue={animatedValue}
      onBack={ziriduTest ? () => setZiriduTest(undefined) : state.onClose}
    >
      {isWhole ? (
        <ZiriduTestPage ziriduOrder={order} />
      ) : ziriduTest ? (
        <ZiriduTestPage ziriduTest={ziriduTest} />
      ) : (
        <Tests order={order} onPress={show} />
      )}
    </Sheet>
  );
}

interface TestsProps {
  order: ZiriduOrderRecord;
  onPress: (test: LaboratoryTest) => void;
}

function Tests({ order, onPress }: TestsProps) {
  // Until the laboratory has begun, a package order may hold no tests of its own.
  const tests = order.tests.length ? order.tests : (order.package?.tests ?? []);
  if (!tests.length) return <ListNote icon={emptyIcon} title={strings.waitingForTheResult} />;
  return (
    <ScrollView contentContainerStyle={styles.list} {...hiddenFromRecordings}>
      {tests.map((test) => (
        <MedicalTestModalCard key={test._id} item={test} onPress={() => onPress(test)} />
      ))}
    </ScrollView>
  );
}

interface MedicalTestModalCardProps {
  item: LaboratoryTest;
  onPress: () => void;
}

const MedicalTestModalCard = ({ item, onPress }: MedicalTestModalCardProps) => (
  <Row alignItems="center" variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    <AppText look="body" style={styles.name}>
      {localText(item.name)}
    </AppText>
    {item.pdfUrl ? (
      <ActionButton
        btnText={strings.medicalTestShowResult}
        subject={localText(item.name)}
        onPress={onPress}
        btnStyle={styles.button}
        textBtnStyle={styles.buttonText}
      />
    ) : (
      <AppText look="note" variant="Black02">
        {strings.waitingForTheResult}
      </AppText>
    )}
  </Row>
);

const styles = StyleSheet.create({
  list: { padding: across.edge, gap: down.near },
  card: {
    minHeight: tall.row,
    gap: across.near,
    padding: across.near,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  name: { flex: 1 },
  button: { height: TOUCH, paddingHorizontal: across.near },
  buttonText: { fontSize: looks.note.size },
});
