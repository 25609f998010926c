import { ScrollView, StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { companyName, type CompanyRecord, useCompanies, useHalvioBusinessRates } from '@/server/business';
import { pictureAddress } from '@/server/consultants/picture-address';
import { useGuestStep } from '@/shared/guest-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { RefreshControl } from '@/ui-kit/lists/RefreshControl';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { RequestStrip } from '../requests/RequestStrip';
import { type CompanySelection, RedeemBottomSheet } from '../redeem-companies/RedeemBottomSheet';
import { RequestAddCompanyBottomSheet } from '../redeem-companies/RequestAddCompanyBottomSheet';
import { HalvioBusinessPortalOurServices, HalvioBusinessPortalWhyHalvio } from './OfferSections';
import { HalvioBusinessPortalTitleWithShimmer } from './HalvioBusinessPortalTitleWithShimmer';
import { HalvioBusinessPortalClientsTestimonials } from './Testimonials';

/** Tells of sessions that the employer pays for, and lets employees show where they work. */
export default function HalvioBusinessRedeem() {
  const rates = useHalvioBusinessRates();
  const companies = useCompanies();
  const room = useOngoingAppointmentHeight();
  const request = useSheet();
  const { isRefreshing, onRefresh } = useRefresh(
    async () => void (await Promise.all([rates.refetch(), companies.refetch()])),
  );
  const verification = useSheet<CompanySelection>();
  // Guests see this page too. After signing in they go on with the company that they have chosen.
  const verify = useGuestStep(verification.open);

  const areRatesLoading = rates.isLoading && !rates.isPaused;
  return (
    <AppScreenContainer>
      <AppHeader title={strings.halvio_Business_Gate} hideBorder />
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing && !companies.isPaused && !rates.isPaused}
            onRefresh={onRefresh}
          />
        }
        contentContainerStyle={[styles.page, { paddingBottom: down.far + room }]}
      >
        <View style={styles.intro}>
          <AppText accessibilityRole="header" look="subject">
            {strings.halvio_business_portal_title}
          </AppText>
          <AppText look="text" variant="Black02">
            {strings.halvio_business_portal_details}
          </AppText>
        </View>
        <HalvioBusinessPortalOurServices />
        <HalvioBusinessPortalWhyHalvio />
        <HalvioBusinessPortalClientsTestimonials data={rates.data} isLoading={areRatesLoading} />
        <HalvioBusinessPortalCompanies companies={companies} isLoading={areRatesLoading} onChoose={verify} />
        <View style={styles.request}>
          <RequestStrip
            question={strings.halvio_business_contact_us}
            btnText={strings.halvio_business_contact_us_title}
            onPress={() => request.open()}
          />
        </View>
      </ScrollView>
      <RedeemBottomSheet
        isOpenModal={verification.show}
        currentCompany={verification.value}
        onClose={verification.onClose}
      />
      <RequestAddCompanyBottomSheet state={request} />
    </AppScreenContainer>
  );
}

interface CompaniesProps {
  companies: ReturnType<typeof useCompanies>;
  /**
   * Something above the companies may still push them down, under the finger of a patient who is about to
   * choose.
   */
  isLoading: boolean;
  onChoose: (company: CompanySelection) => void;
}

function HalvioBusinessPortalCompanies({ companies, isLoading, onChoose }: CompaniesProps) {
  const { data, isPaused, isError, refetch } = companies;
  if (!data && (isPaused || isError)) {
    return (
      <LoadProblem title={strings.companiesNotLoaded} isOffline={isPaused} onRetry={() => void refetch()} />
    );
  }
  if (!data || isLoading) {
    return (
      <View aria-busy>
        <HalvioBusinessPortalTitleWithShimmer isLoading title={strings.ourCompany} />
        <View style={styles.companies}>
          {Array.from({ length: 10 }, (_, at) => (
            <CompanyShimmer key={at} />
          ))}
        </View>
      </View>
    );
  }
  if (!data.length) return null;
  return (
    <View>
      <HalvioBusinessPortalTitleWithShimmer isLoading={false} title={strings.ourCompany} />
      <View style={styles.companies}>
        {data.map((company, at) => (
          <HalvioBusinessPortalClientsCompanyCard key={company._id || at} item={company} onPress={onChoose} />
        ))}
      </View>
    </View>
  );
}

interface CompanyCardProps {
  item: CompanyRecord;
  onPress: (company: CompanySelection) => void;
}

function HalvioBusinessPortalClientsCompanyCard({ item, onPress }: CompanyCardProps) {
  const { _id: id, supportVerificationCodesRequests } = item;
  const name = companyName(item);
  const choose = () => {
    // Without an id there is nothing to check.
    if (id) onPress({ id, name, supportVerificationCodesRequests });
  };
  return (
    <Touchable activeOpacity={0.7} onPress={choose}>
      <VariantView borderVariant="Gray03" style={styles.company}>
        <Row alignItems="center" style={styles.row}>
          <ImageWithBlurhash
            imageUri={pictureAddress(item.logo ?? '')}
            resizeMode="contain"
            imageStyle={styles.logo}
          />
          <AppText look="text" numberOfLines={2} style={styles.text}>
            {name}
          </AppText>
        </Row>
      </VariantView>
    </Touchable>
  );
}

const CompanyShimmer = () => (
  <VariantView borderVariant="Gray03" style={styles.company}>
    <Row alignItems="center" style={styles.row}>
      <AppShimmerPlaceholder width={width(37)} height={height(28)} style={styles.logo} />
      <AppShimmerPlaceholder width={width(140)} />
    </Row>
  </VariantView>
);

const styles = StyleSheet.create({
  page: { ...phoneWidth, paddingTop: down.edge },
  intro: { gap: down.close, marginHorizontal: across.edge },
  companies: { gap: down.near, marginHorizontal: across.edge },
  company: {
    minHeight: Math.max(44, height(48)),
    justifyContent: 'center',
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderWidth: 1,
    borderRadius: corner.sheet,
  },
  row: { gap: across.edge },
  logo: { width: width(37), height: height(28), borderRadius: 5 },
  text: { flex: 1 },
  request: { marginTop: down.far, marginHorizontal: across.edge },
});
