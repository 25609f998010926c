import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { getDaysLabel } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type ZiriduOrderRecord } from '@/server/medical';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { Notice } from '@/ui-kit/states/Notice';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { TestsHomeDeliveryBanner } from '../TestsHomeDeliveryBanner';

interface MedicalTestModalDetailsProps {
  /** Of `useSheet`, opened with the order. */
  state: SheetState<ZiriduOrderRecord> & { close: (afterwards?: () => void) => void };
}

/** Tests that a consultant has asked for. The patient chooses which of them to take, and goes on to choose where. */
export const MedicalTestModalDetails = ({ state }: MedicalTestModalDetailsProps) => (
  <Sheet isTall state={state} title={strings.medicalTestDetails}>
    {(order) => <MedicalTestsDetailsHOC ziriduOrder={order} onClose={state.close} />}
  </Sheet>
);

/** What can be chosen: the whole package, or single tests. */
type ChoiceRow = { _id: string; name: string; resultDate?: string };

function rowsOf({ package: bundle, tests }: ZiriduOrderRecord): ChoiceRow[] {
  if (!bundle) return tests.map(({ _id, name }) => ({ _id, name: localText(name) }));
  const days = getDaysLabel(bundle.turnaroundTime, strings.getLanguage() === 'ar', true);
  return [{ _id: bundle._id, name: localText(bundle.name), resultDate: days }];
}

interface MedicalTestsDetailsHOCProps {
  ziriduOrder: ZiriduOrderRecord;
  /** Takes what follows when the sheet is gone. */
  onClose: (afterwards?: () => void) => void;
}

function MedicalTestsDetailsHOC({ ziriduOrder, onClose }: MedicalTestsDetailsHOCProps) {
  const [chosen, setChosen] = useState<string[]>([]);
  const { _id: order, package: testPackage, appointments } = ziriduOrder;
  const next = () => {
    const tests = ziriduOrder.tests.filter(({ _id }) => chosen.includes(_id));
    onClose(() =>
      navigate('select-ziridu-brenche-screen', {
        testPackage: testPackage ?? undefined,
        tests,
        appointments,
        order,
      }),
    );
  };
  return (
    <MedicalTestDetailsList
      data={rowsOf(ziriduOrder)}
      selectedMedicalDetailsList={chosen}
      setSelectedMedicalDetailsList={setChosen}
      onPress={next}
      onClose={() => onClose()}
    />
  );
}

interface MedicalTestDetailsListProps {
  data: ChoiceRow[];
  /** The ids of the chosen rows. */
  selectedMedicalDetailsList: string[];
  setSelectedMedicalDetailsList: (ids: string[]) => void;
  onPress: () => void;
  onClose: () => void;
}

function MedicalTestDetailsList(props: MedicalTestDetailsListProps) {
  const { data, selectedMedicalDetailsList: chosen, setSelectedMedicalDetailsList: setChosen } = props;
  const toggle = (id: string) =>
    setChosen(chosen.includes(id) ? chosen.filter((one) => one !== id) : [...chosen, id]);
  return (
    <View style={styles.page} {...hiddenFromRecordings}>
      <TestsHomeDeliveryBanner />
      <ScrollView contentContainerStyle={styles.list}>
        <Row alignItems="center" justifyContent="space-between" style={styles.head}>
          <AppText look="text" strong accessibilityRole="header" style={styles.question}>
            {strings.findTheRequiredMedicalTest}
          </AppText>
          <Touchable
            activeOpacity={0.7}
            onPress={() => setChosen(data.map(({ _id }) => _id))}
            style={styles.all}
          >
            <AppText look="note" strong variant="BlueBase">
              {strings.selectAll}
            </AppText>
          </Touchable>
        </Row>
        {data.map(({ _id, name, resultDate }) => (
          <ChoiceCard
            key={_id}
            isOneOfMany
            label={name}
            hint={resultDate ? `${strings.resultDate} ${resultDate}` : undefined}
            isChosen={chosen.includes(_id)}
            onPress={() => toggle(_id)}
            icon={<CheckBox isChecked={chosen.includes(_id)} size={24} />}
          />
        ))}
        <Notice kind="warns">{strings.youCanSelectAtLeastOne}</Notice>
      </ScrollView>
      <View style={styles.foot}>
        <ButtonPair
          first={{ btnText: strings.notNow, onPress: props.onClose }}
          second={{
            kind: 'main',
            btnText: strings.continue,
            enabled: chosen.length > 0,
            onPress: props.onPress,
          }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { padding: across.edge, gap: down.near },
  head: { gap: across.near },
  question: { flex: 1 },
  all: { minHeight: TOUCH, justifyContent: 'center' },
  foot: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
