import { StyleSheet, View } from 'react-native';
import { openBusiness } from '@/business/open-business';
import { report } from '@/foundation/analytics';
import { moreEvents } from '@/foundation/analytics/events/more';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CollapsibleAnimatedScrollView } from '../frame/CollapsibleAnimatedScrollView';
import {
  businessRowIcon,
  communityRowIcon,
  coursesRowIcon,
  eventsRowIcon,
  groupsRowIcon,
  moodRowIcon,
  studentsPicture,
} from '../icons';
import { useReportedFigures } from './use-reported-figures';

/** What the service offers beside single sessions. */
export const WellnessServicesPage = ({ index }: { index: number }) => (
  <CollapsibleAnimatedScrollView index={index}>
    <MoreTabPersonalServices />
  </CollapsibleAnimatedScrollView>
);

function MoreTabPersonalServices() {
  const { navigate, popTo } = useRootNavigation();
  const isMember = useAppSelector((state) => state.community.hasCommunityUser);
  useReportedFigures();
  const pressBusiness = () => {
    report(moreEvents.servicePressed, { type: 'Halvio business' });
    openBusiness();
  };
  return (
    <>
      {isMember ? (
        <>
          <MenuRow
            firstSvg={communityRowIcon}
            firstText={strings.halvioCommunity}
            btnAction={() => popTo('home-bottom-tabs', { screen: 'community' })}
          />
          <RowSeparator />
        </>
      ) : null}
      <MenuRow
        firstSvg={moodRowIcon}
        firstText={strings.moodTracker}
        btnAction={() => {
          report(moreEvents.moodPressed);
          navigate('mood-history-screen', { showToggles: true });
        }}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={businessRowIcon}
        firstText={strings.moreTabHalvioBusiness}
        btnAction={pressBusiness}
      />
      <RowSeparator />
      <MenuRow
        checkInternet={false}
        firstSvg={eventsRowIcon}
        firstText={strings.events}
        btnAction={() => {
          report(moreEvents.servicePressed, { type: 'Event' });
          navigate('events');
        }}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={coursesRowIcon}
        firstText={strings.moreTabCourses}
        btnAction={() => navigate('courses')}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={groupsRowIcon}
        firstText={strings.groupMentoring}
        btnAction={() => navigate('groupMentoring')}
      />
      <OrganizationsCard onPress={() => navigate('organization-screen')} />
    </>
  );
}

function OrganizationsCard({ onPress }: { onPress: () => void }) {
  const { Blue03 } = useColors();
  return (
    <Touchable onPress={onPress} style={[styles.banner, { backgroundColor: Blue03 }]}>
      <Row alignItems="center" style={styles.bannerRow}>
        <View style={styles.words}>
          <AppText look="text" strong>
            {strings.organizationsBanner}
          </AppText>
          <AppText look="note" variant="Black02">
            {strings.organizationsBannerDesc}
          </AppText>
        </View>
        <SvgMarkup xml={studentsPicture} width={width(88)} height={width(88)} />
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: down.apart, marginHorizontal: across.edge, borderRadius: corner.sheet },
  bannerRow: { minHeight: height(100), paddingHorizontal: across.edge, gap: across.near },
  words: { flex: 1, gap: down.tight, paddingVertical: down.near },
});
