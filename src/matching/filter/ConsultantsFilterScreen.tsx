import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { across, down, lift } from '@/foundation/look';
import { useRouteParams, useRootNavigation } from '@/foundation/navigation/hooks';
import { height, phoneWidth } from '@/foundation/sizing';
import { store, useAppDispatch, useAppSelector } from '@/foundation/store';
import {
  type FilterItem,
  type MultiChoiceFilter,
  type ConsultantFilterSelection,
} from '@/foundation/store/slices/consultants-filters';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import {
  useGetConsultantsCount,
  useAppointmentPriceRanges,
  useBusinessTypes,
  useFindConsultantType,
  useFindLangSettings,
  useSubcategories,
  useSubtypes,
} from '@/server/consultants';
import { searchOf } from '@/shared/opened-list';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Spoken } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useClinicPrices } from '../use-clinic-prices';
import { type FilterParams, type FilterSection, filterSections } from './filter-sections';
import { Section, BudgetSection } from './Section';

/** Narrows the list that the patient came from, and tells beforehand how many consultants will be left. */
export default function ConsultantsFilterHOC() {
  const list = useRouteParams<'consultants-filter-screen'>();
  const { questions, loading, isPaused, isError, retry } = useConsultantsFilters(list);
  const dispatch = useAppDispatch();
  const selectedItems = useAppSelector(({ consultantsFilters }) => consultantsFilters.selectedItems);
  useGivenUpChoice();

  const setSelectedItems = (value: string | number[], itemType: FilterItem) => {
    if (Array.isArray(value)) {
      dispatch({ type: 'set-selected-items', itemType: 'budget', value });
      return;
    }
    dispatch({ type: 'set-selected-items', itemType: itemType as MultiChoiceFilter, value });
    // Qualifications are those of a type.
    if (itemType === 'typeId') dispatch({ type: 'reset-selected-items', itemType: 'subTypes' });
  };

  return (
    <AppScreenContainer>
      <AppStatusBar barStyle="dark-content" />
      <AppHeader title={strings.consultantsFiltration} />
      {!loading ? (
        <>
          <SectionsList
            questions={questions}
            selectedItems={selectedItems}
            setSelectedItems={setSelectedItems}
          />
          <Submit selectedItems={selectedItems} list={list} />
        </>
      ) : isPaused || isError ? (
        <LoadProblem isOffline={isPaused} onRetry={retry} title={strings.filterNotLoaded} />
      ) : (
        <AppLoading />
      )}
    </AppScreenContainer>
  );
}

/**
 * A patient who leaves without applying finds the list as it was. One who has taken back every choice finds it without
 * filters: there is nothing left to apply.
 */
function useGivenUpChoice() {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      const { selectedItemsCount } = store.getState().consultantsFilters;
      dispatch({ type: selectedItemsCount ? 'set-old-values-in-state' : 'clear-selected-items' });
    },
    [dispatch],
  );
}

/** What the filter screen offers, once the server has told. */
function useConsultantsFilters(list: FilterParams) {
  const typeId = useAppSelector(({ consultantsFilters }) => consultantsFilters.selectedItems.typeId);
  const languages = useFindLangSettings();
  const types = useFindConsultantType();
  const subcategories = useSubcategories();
  const businessTypes = useBusinessTypes();
  const subtypes = useSubtypes(typeId);
  const ranges = useAppointmentPriceRanges();
  const clinicPrices = useClinicPrices(list);

  const needed = [languages, types, subcategories];
  // Prices stand above all others, which shouldn't move under the finger when they come.
  const isWaiting = ranges.isLoading && !ranges.isError && !ranges.isPaused;
  const isReady = languages.data && types.data && subcategories.data && !isWaiting;
  const questions = isReady
    ? filterSections(
        {
          languages: languages.data!,
          types: types.data!,
          subcategories: subcategories.data!,
          businessTypes: businessTypes.data,
          subtypes: {
            options: subtypes.data ?? [],
            isLoading: subtypes.isLoading && !subtypes.isError && !subtypes.isPaused,
          },
          hasPrices: Boolean((clinicPrices ?? ranges.data)?.length),
        },
        list,
      )
    : [];
  return {
    questions,
    loading: !isReady,
    isPaused: needed.some((query) => query.isPaused && !query.data),
    isError: needed.some(({ isError }) => isError),
    retry: () => needed.filter(({ isError }) => isError).forEach((query) => void query.refetch()),
  };
}

interface SectionsListProps {
  questions: FilterSection[];
  selectedItems: ConsultantFilterSelection;
  setSelectedItems: (value: string | number[], type: FilterItem) => void;
}

function SectionsList({ questions, selectedItems, setSelectedItems }: SectionsListProps) {
  // The card of a running session lies over the end of the page, as high as a tab bar above the edge.
  const sessionCard = useOngoingAppointmentHeight();
  const room = down.far + (sessionCard && sessionCard + height(80));
  return (
    <ScrollView
      style={[styles.scroller, { scrollPaddingBottom: room } as object]}
      contentContainerStyle={[styles.list, { paddingBottom: room }]}
    >
      {questions.map((section) =>
        section.type === 'budget' ? (
          <BudgetSection
            key={section.type}
            title={section.title}
            selectedItems={selectedItems.budget}
            setSelectedItems={setSelectedItems}
          />
        ) : (
          <Section
            key={section.type}
            {...section}
            selectedItems={selectedItems[section.type] ?? ''}
            setSelectedItems={setSelectedItems}
          />
        ),
      )}
    </ScrollView>
  );
}

interface SubmitProps {
  selectedItems: ConsultantFilterSelection;
  list: FilterParams;
}

const MOST = 100;

/** "(12)", and "(+100)" in this order in both languages. */
const inBrackets = (count: number) => `(\u2066${count > MOST ? `+${MOST}` : count}\u2069)`;

/** Takes the choice back, or to the list. */
function Submit({ selectedItems, list }: SubmitProps) {
  const dispatch = useAppDispatch();
  const hasChoice = useAppSelector(({ consultantsFilters }) => consultantsFilters.selectedItemsCount > 0);
  const count = useGetConsultantsCount({
    ...searchOf(list),
    selection: hasChoice ? selectedItems : undefined,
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
            isEmpty={found === 0}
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
  isEmpty: boolean;
  isOffline: boolean;
  isError: boolean;
  onRetry: () => void;
}

/** Why the choice can't be applied. */
function Trouble({ isEmpty, isOffline, isError, onRetry }: TroubleProps) {
  const text = isEmpty
    ? strings.nobodyMatches
    : isOffline
      ? strings.makeSureYourConnected
      : isError
        ? strings.notCounted
        : undefined;
  if (!text) return null;
  return (
    <Row alignItems="center" role="status" style={styles.trouble}>
      <Spoken text={text} />
      <AppText look="note" variant="GrayBase" style={styles.words}>
        {text}
      </AppText>
      {isError && !isOffline && !isEmpty ? (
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
  scroller: { flex: 1 },
  list: { ...phoneWidth, paddingHorizontal: across.edge },
  bar: { ...phoneWidth, gap: down.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  buttons: { gap: across.near },
  reset: { flex: 1, minHeight: 44, justifyContent: 'center' },
  apply: { flex: 2 },
  trouble: { gap: across.close },
  words: { flexShrink: 1 },
});
