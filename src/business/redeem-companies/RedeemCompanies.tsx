import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { hasWords } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { companyName, type CompanyRecord, useCompanies } from '@/server/business';
import { SERVER_PATH } from '@/server/client';
import { extendResult } from '@/server/query';
import { useGuestStep } from '@/shared/guest-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { useLeavingHeader } from '@/ui-kit/lists/use-leaving-header';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { RequestStrip } from '../requests/RequestStrip';
import { type CompanySelection, RedeemBottomSheet } from './RedeemBottomSheet';
import { RequestAddCompanyBottomSheet } from './RequestAddCompanyBottomSheet';

/** All companies whose people the service is for. Somebody who works for one of them proves it here. */
export default function RedeemCompanies() {
  const [filter, setFilter] = useState('');
  const verification = useSheet<CompanySelection>();
  const request = useSheet();
  const header = useLeavingHeader();
  const companies = useCompanies();
  const verify = useGuestStep(verification.open);
  return (
    <AppScreenContainer>
      <AppStatusBar barStyle="dark-content" />
      <AppHeader title={strings.halvio_Business} />
      <PagedList
        animated
        inColumns
        lineStyle={styles.line}
        pages={extendResult(companies, { data: found(companies.data, filter) })}
        renderItem={({ item }) => <RedeemCompanyCard item={item} onPress={verify} />}
        placeholder={<CompaniesShimmer />}
        problem={{ title: strings.companiesNotLoaded }}
        // A company that isn't found can be asked for above the list.
        empty={null}
        onScroll={header.onScroll}
        {...header.list}
        ListHeaderComponent={
          <Animated.View style={header.style}>
            <VariantView variant="WhiteBase">
              {/* Only the search scrolls away with the rows. */}
              <View onLayout={header.onLayout} style={styles.search}>
                <SearchField
                  placeholder={strings.searchForCompany}
                  onSearch={setFilter}
                  delay={700}
                  maxLength={16}
                />
              </View>
              <View style={styles.request}>
                <RequestStrip
                  question={strings.requestCompanyTextTilte}
                  btnText={strings.addnow}
                  onPress={() => request.open()}
                />
              </View>
            </VariantView>
          </Animated.View>
        }
      />
      <RedeemBottomSheet
        isOpenModal={verification.show}
        currentCompany={verification.value}
        onClose={verification.onClose}
      />
      <RequestAddCompanyBottomSheet state={request} />
    </AppScreenContainer>
  );
}

/** By the order of their letters' codes, as the server's own lists are. */
function found(companies: readonly CompanyRecord[] | undefined, filter: string) {
  return companies
    ?.filter(({ name, nameV2 }) => name && hasWords([name, nameV2?.ar, nameV2?.en].join(' '), filter))
    .toSorted((one, other) => (one.name < other.name ? -1 : Number(one.name > other.name)));
}

interface RedeemCompanyCardProps {
  item: CompanyRecord;
  onPress: (company: CompanySelection) => void;
}

function RedeemCompanyCard({ item, onPress }: RedeemCompanyCardProps) {
  const { greyBorder } = useColors();
  const { _id: id, supportVerificationCodesRequests } = item;
  const name = companyName(item);
  const choose = () => {
    // The keyboard covers half of what was found, so the first tap only uncovers the rest.
    if (Keyboard.isVisible()) Keyboard.dismiss();
    else onPress({ id, name, supportVerificationCodesRequests });
  };
  return (
    <Touchable activeOpacity={0.7} onPress={choose} style={[styles.card, { borderColor: greyBorder }]}>
      <Row alignItems="center" style={styles.row}>
        <ImageWithBlurhash
          imageUri={item.logo && `${SERVER_PATH}assets/${item.logo}`}
          blurhash={item.imageBlurhash}
          resizeMode="contain"
          imageStyle={styles.logo}
        />
        <AppText look="text" style={styles.name}>
          {name}
        </AppText>
      </Row>
    </Touchable>
  );
}

const LENGTHS = [184, 70, 115, 184, 115, 70];

const CompaniesShimmer = () => (
  <>
    {Array.from({ length: 15 }, (_, index) => (
      <Row key={index} alignItems="center" style={[styles.row, styles.waiting]}>
        <AppShimmerPlaceholder style={styles.logo} />
        <AppShimmerPlaceholder height={height(22)} width={width(LENGTHS[index % 6]!)} />
      </Row>
    ))}
  </>
);

const styles = StyleSheet.create({
  search: { paddingHorizontal: across.edge, paddingTop: down.edge },
  request: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  row: { gap: across.near },
  line: { paddingHorizontal: across.edge },
  card: { paddingVertical: down.edge, borderBottomWidth: 1 },
  waiting: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  logo: { width: width(48), height: width(48), borderRadius: 4 },
  name: { flex: 1 },
});
