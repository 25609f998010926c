import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { tivraLink } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { HalvioPlusSubscriptionContainer } from '@/membership/usage';
import { openLink } from '@/platform/links';
import { useSearchKeywords } from '@/server/consultants';
import { crownDisc, readCardIcons } from '@/shared/consultant-card/card-icons';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { arrowLeft, arrowRight } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { useLeavingHeader } from '@/ui-kit/lists/use-leaving-header';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { ClinicConsultantsHOC } from './ClinicConsultantsHOC';
import { HeaderCalendar } from './day-filter/HeaderCalendar';
import { FiltersListContainer } from './filter-bar/FiltersListContainer';
import { BottomSwitch } from './list/BottomSwitch';
import { ConsultantRows } from './list/ConsultantRows';
import { KindHint } from './list/KindHint';
import { RamadanGoldenWarrantyBanner } from './list/RamadanGoldenWarrantyBanner';
import { type Keyword, KeywordPanel } from './name-search/Keywords';
import { ConsultantSearchField, type ConsultantSearchFieldProps } from './name-search/ConsultantSearchField';
import { useSearchText } from './name-search/use-search-text';
import { useConsultants, type ListSearch, useConsultantSearch } from './search/use-consultants';

// This file is there before the patient opens the list.
readCardIcons();

/** The list of a clinic where the route names one, otherwise the list of all consultants. */
export default function ConsultantsScreen() {
  const { mainClinics, subClinics, clinicName } = useRouteParams<'new-consultants-screen'>();
  usePageTitle(clinicName || strings.findConsultant);
  return mainClinics || subClinics ? <ClinicConsultantsHOC /> : <ConsultantsV2HOC />;
}

type ConsultantKind = 'therapists' | 'doctors';

/** The main list of consultants. */
export function ConsultantsV2HOC() {
  const opened = useRouteParams<'new-consultants-screen'>();
  const { companyId, insuranceData } = opened;
  const { choices, choose, isOneList } = useConsultantSearch(opened);
  const [type, setType] = useState<ConsultantKind>('therapists');
  const list = useConsultants(isOneList ? '' : type, { opened, ...choices });

  const { top } = useCustomInsets();
  const header = useLeavingHeader();
  const keywords = useSearchKeywords();
  const [showKeywords, setShowKeywords] = useState(false);
  const search = useSearchText((text) => {
    report(consultantEvents.searched, { text });
    choose({ name: text });
    void keywords.refetch();
  });
  const pickKeyword = (value: string) => {
    choose({ name: value });
    search.change(value);
  };

  return (
    <VariantView variant="WhiteBase" style={[styles.fill, { paddingTop: top }]}>
      <AppStatusBar barStyle="dark-content" />
      <PageHeading>{strings.findConsultant}</PageHeading>
      <ScreenHeaderComponent
        text={search.text}
        onChangeText={search.change}
        onFocus={() => setShowKeywords(true)}
        onBlur={() => setShowKeywords(false)}
      />
      <HalvioPlusSubscriptionContainer scrollY={header.scrollY} />
      <FiltersListContainer opened={opened} choices={choices} choose={choose} />
      {companyId ? <TivraCard /> : null}
      <VariantView variant="WhiteSurface" style={styles.list}>
        <FooterComponent type={type} setType={setType} hide={isOneList} />
        <ConsultantRows
          list={list}
          opened={opened}
          choices={choices}
          typed={search.text}
          offersHelp={!companyId}
          hideFooter={isOneList}
          header={
            <Animated.View onLayout={header.onLayout} style={header.style}>
              {/* A list that was opened for a policy shows only rows. */}
              {insuranceData ? (
                <VerticalSpacer height={12} />
              ) : (
                <ListHeaderComponent
                  choices={choices}
                  choose={choose}
                  keywords={showKeywords && !keywords.isError ? keywords.data : undefined}
                  onPickKeyword={pickKeyword}
                  onCloseKeywords={() => setShowKeywords(false)}
                  type={isOneList ? undefined : type}
                />
              )}
            </Animated.View>
          }
          headerFrame={header.list}
          headerRoom={header.height}
          onScroll={header.onScroll}
        />
      </VariantView>
    </VariantView>
  );
}

/** The way back, and the field for a name beside it. */
const ScreenHeaderComponent = (field: ConsultantSearchFieldProps) => (
  <AppHeader
    hideBorder
    style={styles.header}
    titleComponent={
      <>
        <Spacer width={12} />
        <ConsultantSearchField {...field} />
      </>
    }
    secondIconComponent={<></>}
  />
);

const crownBadge = crownDisc('#FEB603');

/** On a company's list: the sibling app that its employees may use too. */
function TivraCard() {
  const colors = useColors();
  const rtl = useRtl();
  return (
    <Touchable
      accessibilityRole="link"
      activeOpacity={0.7}
      onPress={() => void openLink(tivraLink)}
      style={[styles.tivra, { backgroundColor: colors.Gray02 }]}
    >
      <Row alignItems="center" style={styles.tivraRow}>
        <AppIcon icon={crownBadge} size={20} />
        <View style={styles.tivraText}>
          <AppText look="text" size={14}>
            <AppText size={14} weight="600">
              {strings.tivraPremium}
            </AppText>
            {` ${strings.tivraPremiumV1}`}
          </AppText>
        </View>
        <AppIcon icon={rtl ? arrowLeft : arrowRight} size={24} />
      </Row>
    </Touchable>
  );
}

interface FooterComponentProps {
  type: ConsultantKind;
  setType: (type: ConsultantKind) => void;
  hide: boolean;
}

/** The switch between therapists and doctors. */
function FooterComponent({ type, setType, hide }: FooterComponentProps) {
  const options = [
    { value: 'therapists', label: strings.therapist },
    { value: 'doctors', label: strings.doctor },
  ] as const;
  return <BottomSwitch options={[...options]} value={type} onChange={setType} hide={hide} />;
}

interface ListHeaderComponentProps extends ListSearch {
  /** Nothing while they don't show. */
  keywords: Keyword[] | undefined;
  onPickKeyword: (value: string) => void;
  onCloseKeywords: () => void;
  /** Nothing while all kinds stand in one list. */
  type: ConsultantKind | undefined;
}

/** Above the rows: the days, the guarantee, what others search for, and who these consultants are. */
function ListHeaderComponent({ choices, choose, keywords, type, ...panel }: ListHeaderComponentProps) {
  return (
    <View>
      <VariantView variant="WhiteBase">
        <HeaderCalendar
          selectedTimeSlots={choices.selectedTimeSlots}
          setSelectedTimeSlots={(selectedTimeSlots) => choose({ selectedTimeSlots })}
        />
        <RamadanGoldenWarrantyBanner />
        {keywords ? (
          <KeywordPanel keywords={keywords} onPick={panel.onPickKeyword} onClose={panel.onCloseKeywords} />
        ) : (
          <VerticalSpacer height={12} />
        )}
      </VariantView>
      {type ? (
        <VariantView variant="WhiteSurface" style={styles.hint}>
          <KindHint key={type} isDoctors={type === 'doctors'} />
        </VariantView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { flex: 1, overflow: 'hidden' },
  header: { paddingVertical: height(12), paddingHorizontal: width(16) },
  hint: { overflow: 'hidden' },
  tivra: {
    marginHorizontal: width(16),
    marginVertical: height(12),
    padding: width(12),
    borderRadius: corner.box,
  },
  tivraRow: { gap: width(8) },
  tivraText: { flex: 1 },
});
