import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { report } from '@/foundation/analytics';
import { organizationEvents } from '@/foundation/analytics/events/business';
import { rememberPlace, usePatient } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { locked, useLocked } from '@/foundation/locked';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { CardPlace } from '@/home/rows/CardPlace';
import { FadeIn } from '@/platform/motion';
import { useAppSettings } from '@/server/account';
import { getPaginatedConsultants } from '@/server/consultants/search';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { Touchable } from '@/ui-kit/view/Touchable';

const SEARCH = 'organization banner';

/** Leads people of an organization to their specialists, and everybody else to the organizations. */
export default function OrganizationBanner() {
  const navigation = useRootNavigation();
  const organizationId = usePatient()?.organization;
  const isBusy = useLocked(SEARCH);
  const language = useLang();
  const pictures = useAppSettings().data?.orgBannerImageUrl;
  // The service names the Arabic picture always, and takes that away to end the offer.
  if (!pictures?.ar) return null;

  const openList = async (organization: string) => {
    const isStillHere = rememberPlace();
    const request = { page: 1, limit: 1, listKey: 'doctors-list', isDoctors: true, isEmployee: true };
    const hideSegments = await getPaginatedConsultants(request).then(
      ({ totalCount }) => !totalCount,
      () => undefined,
    );
    if (!isStillHere()) return;
    navigation.navigate('new-consultants-screen', {
      isEmployee: true,
      organizationId: organization,
      hideSegments,
    });
  };
  const press = () => {
    report(organizationEvents.bannerPressed);
    if (organizationId) void locked(SEARCH, () => openList(organizationId));
    else navigation.navigate('organization-screen');
  };
  return (
    <CardPlace>
      <Touchable
        activeOpacity={0.9}
        aria-label={strings.organizationBanner}
        aria-busy={isBusy}
        onPress={press}
        style={styles.banner}
      >
        <Image
          source={pictures[language] || pictures.ar}
          contentFit="fill"
          accessibilityLabel=""
          style={StyleSheet.absoluteFill}
        />
        {isBusy ? (
          <FadeIn duration={200} style={styles.busy}>
            <AppSpinner size={32} color="white" />
          </FadeIn>
        ) : null}
      </Touchable>
    </CardPlace>
  );
}

const styles = StyleSheet.create({
  banner: { height: height(140), borderRadius: 15, overflow: 'hidden' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0A132630',
  },
});
