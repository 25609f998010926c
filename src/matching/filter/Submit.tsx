import { StyleSheet, View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { across, down, lift } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { type ConsultantFilterSelection } from '@/foundation/store/slices/consultants-filters';
import { strings } from '@/foundation/strings';
import { useGetConsultantsCount } from '@/server/consultants';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type FilterParams } from './sections';

interface SubmitProps {
  selectedItems: ConsultantFilterSelection;
  list: FilterParams;
}

const MOST = 100;

/** "(12)", and "(+100)" in this order in both languages. */
const inBrackets = (count: number) => `(\u2066${count > MOST ? `+${MOST}` : count}\u2069)`;

/** Takes the choice back, or to the list. */
export function Submit({ selectedItems, list }: SubmitProps) {
  const dispatch = useAppDispatch();
  const hasChoice = useAppSelector(({ consultantsFilters }) => consultantsFilters.selectedItemsCount > 0);
  const count = useGetConsultantsCount({
    selection: hasChoice ? selectedItems : undefined,
    promotionId: list.promotion?._id,
    selfDevelopment: Boolean(list.selfDevelopment),
    isCoupleTherapy: list.isCoupleTherapyScreen,
    isCompanyConsultants: Boolean(list.companyId),
    subClinics: list.subClinics,
    mainClinics: list.mainClinics,
    isEmployee: list.isEmployee,
    insuranceData: list.insuranceData,
    isOffer50Discount: list.isOffer50Discount,
    canHavePackageAppointments: list.canHavePackageAppointments,
  });
  const found = hasChoice ? count.data : undefined;
  const showList = useWayToList(list);

  const apply = () => {
    report(matchingEvents.filterApplied, selectedItems);
    dispatch({ type: 'set-filter-now', value: true });
    showList();
  };
  const reset = () => {
    report(matchingEvents.filterReset);
    dispatch({ type: 'clear-selected-items' });
  };

  return (
    <VariantView variant="WhiteBase" style={lift.bar}>
      <View style={styles.bar}>
        {hasChoice ? (
          <Trouble
            isNobody={found === 0}
            isOffline={count.isPaused && found === undefined}
            isError={count.isError && !count.isLoading}
            onRetry={() => void count.refetch()}
          />
        ) : null}
        <Row alignItems="center" style={styles.buttons}>
          <Touchable
            {...recordedAs('Show_all_consultants_clicked')}
            activeOpacity={0.7}
            onPress={reset}
            style={styles.reset}
          >
            <AppText look="body" strong variant="RedBase" textAlign="center">
              {strings.reset}
            </AppText>
          </Touchable>
          <View {...recordedAs('Filter_Applied_Counselling')} style={styles.apply}>
            <ActionButton
              btnText={found === undefined ? strings.apply : `${strings.apply} ${inBrackets(found)}`}
              enabled={Boolean(found)}
              isLoading={hasChoice && count.isLoading}
              onPress={apply}
            />
          </View>
        </Row>
      </View>
    </VariantView>
  );
}

/** Back to the list below, wherever it lies; without one it takes the place of the filter. */
function useWayToList({ AllowBack, isCoupleTherapyScreen: _, ...list }: FilterParams) {
  const navigation = useRootNavigation();
  return () => {
    // A second tap comes while the screen slides out, and would lead one screen too far.
    if (!navigation.isFocused()) return;
    if (AllowBack) return navigation.goBack();
    navigation.popTo('new-consultants-screen', list);
  };
}

interface TroubleProps {
  isNobody: boolean;
  isOffline: boolean;
  isError: boolean;
  onRetry: () => void;
}

/** Why the choice can't be applied. */
function Trouble({ isNobody, isOffline, isError, onRetry }: TroubleProps) {
  const text = isNobody
    ? strings.nobodyMatches
    : isOffline
      ? strings.makeSureYourConnected
      : isError
        ? strings.notCounted
        : undefined;
  if (!text) return null;
  return (
    <Row alignItems="center" aria-live="polite" style={styles.trouble}>
      <AppText look="note" variant="GrayBase" style={styles.words}>
        {text}
      </AppText>
      {isError && !isOffline && !isNobody ? (
        <Touchable activeOpacity={0.7} onPress={onRetry}>
          <AppText look="note" strong variant="BlueBase">
            {strings.tryAgain}
          </AppText>
        </Touchable>
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  bar: { ...phoneWidth, gap: down.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  buttons: { gap: across.near },
  reset: { flex: 1, minHeight: 44, justifyContent: 'center' },
  apply: { flex: 2 },
  trouble: { gap: across.close },
  words: { flexShrink: 1 },
});
