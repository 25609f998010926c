import { StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { EmptyComponent } from '@/consultants/list/EmptyComponent';
import { LoadingConsultants } from '@/consultants/list/LoadingConsultants';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type HalvioPlusPlan } from '@/server/membership';
import { crownIcon } from '@/shared/consultant-card/card-icons';
import { ConsultantCard } from '@/shared/consultant-card/ConsultantCard';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { SearchSheet } from '@/ui-kit/sheets/SearchSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { useStartPlus } from '../use-start-plus';
import { useHalvioPlusConsultants } from './use-plus-consultants';

interface HalvioPlusConsultantsModalProps {
  state: SheetState;
  /** Receives how far the sheet is open. */
  translateYModal: SharedValue<number>;
  selectedItem: HalvioPlusPlan;
}

/** All specialists who take part in the membership, and the way to pay for it. */
export function HalvioPlusConsultantsModal(props: HalvioPlusConsultantsModalProps) {
  const { state, translateYModal, selectedItem } = props;
  return (
    <SearchSheet
      state={state}
      title={strings.HalvioPlusConsultants}
      animatedValue={translateYModal}
      placeholder={strings.searchForConsultant}
      delay={500}
      recordingTag="Consultant_Searched"
      action={<Footer selectedItem={selectedItem} />}
    >
      {(search) => <Content search={search} />}
    </SearchSheet>
  );
}

function Content({ search }: { search: string }) {
  const consultants = useHalvioPlusConsultants(search);
  const problem = useSheet();
  const { open } = problem;
  return (
    <>
      <PagedList
        inColumns
        hideIndicator
        pages={consultants}
        renderItem={({ item }) => (
          <ConsultantCard isHalvioPlusConsultantsList item={item} setShowErrorModal={() => open()} />
        )}
        placeholder={<LoadingConsultants isHalvioPlusConsultantsList />}
        empty={<EmptyComponent choices={{ name: search }} />}
      />
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

/** What the chosen plan costs. The sheet stays open below the payment, for a patient who comes back. */
function Footer({ selectedItem }: { selectedItem: HalvioPlusPlan }) {
  const { isBusy, start } = useStartPlus();
  const isGold = selectedItem.type === 'GOLD';
  return (
    <Row alignItems="center" justifyContent="space-between" style={styles.footer}>
      <View style={styles.plan}>
        <AppText look="tiny" variant="Black02">
          {strings.price2}
        </AppText>
        <Row alignItems="center" style={styles.price}>
          <Amount look="text">{selectedItem.price.newPrice}</Amount>
          <AppIcon icon={crownIcon} size={16} />
          <AppText look="note" numberOfLines={1} style={styles.name}>
            {isGold ? strings.goldPackage : strings.silverPackage}
          </AppText>
        </Row>
      </View>
      <ActionButton
        btnText={strings.startNow2}
        isLoading={isBusy}
        onPress={() => start(selectedItem)}
        btnStyle={styles.button}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  footer: { gap: across.edge },
  plan: { flex: 1, gap: down.tight },
  price: { gap: across.close },
  name: { flexShrink: 1 },
  button: { width: width(183) },
});
