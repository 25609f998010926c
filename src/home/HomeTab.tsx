import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { lazy, PlaceholderContext } from '@/foundation/lazy';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { couplesIcon, nowIcon, peopleIcon, searchIcon } from './icons';
import { WayIn } from './WayIn';

const HomeStories = lazy(() => import('@/consultant-profile/stories/HomeStories'));
const FirstTimePromoCode = lazy(async () => {
  const { FirstTimePromoCode: Banner } = await import('@/checkout/sections/FirstTimePromoCode');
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

/** The ways to a consultant, until the rest of the tab is built around them. */
export default function HomeTab() {
  const navigation = useRootNavigation();
  const { top } = useCustomInsets();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  return (
    <VariantView variant="WhiteSurface" style={styles.fill}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + height(32) }]}>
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
            icon={nowIcon}
            title={strings.talkNow}
            hint={strings.talkNowHint}
            onPress={() => navigation.navigate('instant-consultants-screen')}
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
        <View style={styles.stories}>
          <PlaceholderContext value={null}>
            <HomeStories />
          </PlaceholderContext>
        </View>
      </ScrollView>
      <PlaceholderContext value={null}>{isConnected ? <FirstTimePromoCode /> : null}</PlaceholderContext>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    paddingHorizontal: width(16),
    paddingBottom: height(32),
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
  },
  question: { marginTop: height(4) },
  ways: { marginTop: height(32), gap: height(12) },
  // Reaches from edge to edge.
  stories: { marginTop: height(32), marginHorizontal: -width(16) },
});
