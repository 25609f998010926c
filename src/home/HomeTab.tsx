import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { lazy, PlaceholderContext } from '@/foundation/lazy';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, useCustomInsets, useIsBigScreen, width } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { resetAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { resetClinic } from '@/foundation/store/slices/current-clinic';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useUserId } from '@/server/account';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { AppText } from '@/ui-kit/text/AppText';
import { BookingOptions } from './BookingOptions';
import { GiftInvitation } from './GiftInvitation';
import { couplesIcon, peopleIcon, searchIcon } from './icons';
import { WayIn } from './WayIn';

const HomeStories = lazy(() => import('@/consultant-profile/stories/HomeStories'));
const FirstTimePromoCode = lazy(async () => {
  const { FirstTimePromoCode: Banner } = await import('@/checkout/sections/FirstTimePromoCode');
  return { default: Banner };
});
const TransferAppointmentHOC = lazy(async () => {
  const { TransferAppointmentHOC: Transfer } = await import('@/appointments/transfer/TransferAppointmentHOC');
  return { default: Transfer };
});
const ChatAccessModal = lazy(async () => {
  const { ChatAccessModal: Modal } = await import('@/chat/access/ChatAccessModal');
  return { default: Modal };
});
const HomeTreatmentPlanBannerHOC = lazy(async () => {
  const { HomeTreatmentPlanBannerHOC: Banner } = await import('./HomeTreatmentPlanBannerHOC');
  return { default: Banner };
});

/** "Good morning, Sara"; without a name for a guest. */
function useGreeting() {
  const name = useAppSelector((state) => state.auth.user?.user?.name)
    ?.trim()
    .split(/\s+/)[0];
  const [hour] = useState(() => new Date().getHours());
  const greeting = hour < 12 ? strings.goodMorning : strings.goodEvening;
  const comma = strings.getLanguage() === 'ar' ? '،' : ',';
  return name ? `${greeting}${comma} ${name}` : greeting;
}

/** A booking that was left behind here says nothing about the next one. */
function useFreshBooking() {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(resetAppointmentTag());
      dispatch(resetClinic());
    }, [dispatch]),
  );
}

/** The ways to a consultant, until the rest of the tab is built around them. */
export default function HomeTab() {
  useFreshBooking();
  const navigation = useRootNavigation();
  const { top } = useCustomInsets();
  const { isBigScreen } = useIsBigScreen();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const isPatient = Boolean(useUserId());
  const hasOtherBar = useAppSelector(
    ({ snackBarStatus, transferAppointment }) =>
      snackBarStatus.showHomeTreatmentPlanBanner ||
      transferAppointment.openSnakeBar ||
      Boolean(transferAppointment.showActionMessage),
  );
  const { WhiteSurface } = useColors();
  const chatAccessY = useSharedValue(0);
  const treatmentPlanBannerHeight = useSharedValue(0);
  const bannerRoom = useAnimatedStyle(() => ({ height: treatmentPlanBannerHeight.get() }));
  const aboveBanner = useAnimatedStyle(() => ({ bottom: treatmentPlanBannerHeight.get() }));
  return (
    <RecedingPage behind={chatAccessY} style={{ backgroundColor: WhiteSurface }}>
      <ScrollView
        contentContainerStyle={[styles.content, isBigScreen && styles.wide, { paddingTop: top + height(32) }]}
      >
        <AppText look="title" accessibilityRole="header">
          {useGreeting()}
        </AppText>
        <AppText look="body" variant="GrayBase" style={styles.question}>
          {strings.homeQuestion}
        </AppText>
        <View style={styles.ways}>
          <WayIn
            isMain
            icon={peopleIcon}
            title={strings.findConsultant}
            hint={strings.findConsultantHint}
            onPress={() => navigation.navigate('new-consultants-screen')}
          />
          <WayIn
            icon={couplesIcon}
            title={strings.coupleConsultants}
            hint={strings.coupleConsultantsHint}
            onPress={() => navigation.navigate('coupleTherapy-consultants')}
          />
          <WayIn
            icon={searchIcon}
            title={strings.searchConsultantByName}
            hint={strings.searchConsultantByNameHint}
            onPress={() => navigation.navigate('therapists')}
          />
        </View>
        <View style={styles.options}>
          <PlaceholderContext value={null}>
            <BookingOptions />
          </PlaceholderContext>
        </View>
        {isPatient ? (
          <PlaceholderContext value={null}>
            <GiftInvitation />
          </PlaceholderContext>
        ) : null}
        <View style={styles.stories}>
          <PlaceholderContext value={null}>
            <HomeStories />
          </PlaceholderContext>
        </View>
        <Animated.View style={bannerRoom} />
      </ScrollView>
      <PlaceholderContext value={null}>
        {isConnected && !hasOtherBar ? <FirstTimePromoCode /> : null}
        {isPatient ? (
          <>
            <Animated.View style={[styles.bars, aboveBanner]}>
              <TransferAppointmentHOC />
            </Animated.View>
            <HomeTreatmentPlanBannerHOC treatmentPlanBannerHeight={treatmentPlanBannerHeight} />
            <ChatAccessModal translateYModal={chatAccessY} />
          </>
        ) : null}
      </PlaceholderContext>
    </RecedingPage>
  );
}

const styles = StyleSheet.create({
  content: {
    paddingHorizontal: width(16),
    paddingBottom: height(32),
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
  },
  // The cards of the clinics stand in two columns.
  wide: { maxWidth: '100%' },
  question: { marginTop: height(4) },
  ways: { marginTop: height(32), gap: height(12) },
  options: { marginTop: height(12) },
  bars: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  // Reaches from edge to edge.
  stories: { marginTop: height(32), marginHorizontal: -width(16) },
});
