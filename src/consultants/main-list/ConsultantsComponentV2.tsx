/*
 * Lays out the main list's screen: search field, chips, rows and the switch between the two kinds.
 * The choices and the list come from the caller; what is held here is the text being typed and
 * whether the keywords show. A search writes the name into the choices, the caller asks for the
 * list anew, and the new list returns as a prop. The header above the rows shares its scroll value
 * with the subscription container, so both follow the same scrolling.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { beginningOf } from '@/consultants/day-filter/time-windows';
import { BottomSwitch } from '@/consultants/list/BottomSwitch';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { EmptyComponent } from '@/consultants/list/EmptyComponent';
import { HalvioPlusSubscriptionContainer } from '@/consultants/list/HalvioPlusSubscriptionContainer';
import { SearchField, type SearchFieldProps } from '@/consultants/name-search/SearchField';
import { useSearchText } from '@/consultants/name-search/use-search-text';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useSearchKeywords } from '@/server/consultants';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { useLeavingHeader } from '@/ui-kit/lists/use-leaving-header';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { Spacer } from '@/ui-kit/view/Spacer';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type ConsultantKind, type MainList } from './ConsultantsV2HOC';
import { FiltersListContainer } from './FiltersListContainer';
import { ListHeaderComponent } from './ListHeaderComponent';
import { TivraCard } from './TivraCard';

/** The main list of consultants. */
export function ConsultantsComponentV2({ list, choices, opened }: MainList & { opened: OpenedList }) {
  // The one flag hideHint takes away the switch, the rows' footer and the hint in the header, so
  // these appear and vanish together.
  const { hideHint, setName, type, setType, selectedTimeSlots, setSelectedTimeSlots } = choices;
  // A companyId adds the sibling app's card and turns off the offer of help between the rows.
  const { companyId, transferredAppointmentId, isOffer50Discount, organizationId } = opened;
  const { top } = useCustomInsets();
  // Follows the field's focus, but the panel's cross can also clear it while the field keeps its
  // focus. The keywords then return at the next focus.
  const [showKeywords, setShowKeywords] = useState(false);
  // These stay hidden when their request has failed, even if older data is still at hand.
  const keywords = useSearchKeywords();
  const header = useLeavingHeader();

  // Runs for a text that is to be searched for, not necessarily for each keystroke. Setting the
  // name also makes hideHint true, so a search covers therapists and doctors together. The
  // keywords are fetched again afterwards without waiting for the result.
  const search = useSearchText((text) => {
    report(consultantEvents.searched, { text });
    setName(text);
    void keywords.refetch();
  });
  // The name is set directly, so the list does not depend on when the search hook passes the word
  // on. The change call then puts the same word into the field; without it the field would still
  // show what was typed before.
  const pickKeyword = (value: string) => {
    setName(value);
    search.change(value);
  };

  // What is being typed counts before it is searched for.
  const rows = useReturnToTop(search.text + list.searchId);

  // The root pads itself by the top inset because the status bar is translucent and the screen is
  // drawn beneath it.
  return (
    <VariantView variant="WhiteBase" style={[styles.fill, { paddingTop: top }]}>
      <AppStatusBar translucent barStyle="dark-content" />
      <ScreenHeaderComponent
        text={search.text}
        onChangeText={search.change}
        onFocus={() => setShowKeywords(true)}
        onBlur={() => setShowKeywords(false)}
      />
      <HalvioPlusSubscriptionContainer scrollY={header.scrollY} />
      <FiltersListContainer choices={choices} opened={opened} />
      {companyId ? <TivraCard /> : null}
      <VariantView variant="WhiteSurface" style={styles.list}>
        <FooterComponent type={type} setType={setType} hide={hideHint} />
        <ConsultantRows
          ref={rows}
          list={list}
          card={{
            transferredAppointmentId,
            companyId,
            isOffer50Discount,
            organizationId,
            ...beginningOf(selectedTimeSlots),
          }}
          offersHelp={!companyId}
          hideFooter={hideHint}
          empty={<EmptyComponent {...choices.narrowing} />}
          header={
            <Animated.View onLayout={header.onLayout} style={header.style}>
              <ListHeaderComponent
                type={type}
                hideHint={hideHint}
                hideFilters={Boolean(opened.insuranceData)}
                selectedTimeSlots={selectedTimeSlots}
                setSelectedTimeSlots={setSelectedTimeSlots}
                keywords={showKeywords && !keywords.isError ? keywords.data : undefined}
                onPickKeyword={pickKeyword}
                onCloseKeywords={() => setShowKeywords(false)}
              />
            </Animated.View>
          }
          headerFrameStyle={header.frameStyle}
          headerRoom={header.height}
          onScroll={header.onScroll}
        />
      </VariantView>
    </VariantView>
  );
}

/**
 * The list takes the height that the parts above it leave, and clips what reaches past its edges.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, list: { flex: 1, overflow: 'hidden' } });

/** The way back, and the field for a name beside it. */
export const ScreenHeaderComponent = (field: SearchFieldProps) => (
  <AppHeader
    hideBorder
    style={headerStyles.header}
    titleComponent={
      <>
        <Spacer width={12} />
        <SearchField {...field} />
      </>
    }
    secondIconComponent={<></>}
  />
);

/**
 * Can stand below the component that uses it, since the styles are read when the header renders
 * and the module has finished loading by then.
 */
const headerStyles = StyleSheet.create({
  header: { paddingVertical: height(12), paddingHorizontal: width(16) },
});

/**
 * The switch holds no state: the current kind comes in, and a tap goes out through setType.
 */
interface FooterComponentProps {
  type: ConsultantKind;
  setType: (type: ConsultantKind) => void;
  hide: boolean;
}

/** The switch between therapists and doctors. */
export function FooterComponent({ type, setType, hide }: FooterComponentProps) {
  // The const assertion keeps the values as the literals of ConsultantKind; as plain strings they
  // would not fit setType.
  const options = [
    { value: 'therapists', label: strings.therapist },
    { value: 'doctors', label: strings.doctor },
  ] as const;
  // The spread turns the readonly tuple into an ordinary array.
  return <BottomSwitch options={[...options]} value={type} onChange={setType} hide={hide} />;
}
