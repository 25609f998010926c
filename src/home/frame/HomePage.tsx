import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { lazy } from '@/foundation/lazy';
import { useCustomInsets } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { useUserId } from '@/server/account';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { MoodRecommendationModalWrapper } from './later-parts';
import { OptionalPart } from './OptionalPart';
import { ProfilePrompts } from './ProfilePrompts';
import { type HomeSectionIndex } from './sections';
import { useEmployeeLink } from './use-employee-link';
import { useFreshBooking } from './use-fresh-booking';
import { useLinkTargets } from './use-link-targets';

const HomeBottom = lazy(async () => ({ default: (await import('../bottom/HomeBottom')).HomeBottom }));
const ChatAccessModal = lazy(async () => {
  const { ChatAccessModal: Modal } = await import('@/chat/access/ChatAccessModal');
  return { default: Modal };
});

interface HomePageProps {
  /** Stands still above the contents. */
  header: ReactNode;
  /** How far the layout's own tall sheet is open. */
  sheet: SharedValue<number>;
  /** Shows what a link to one of the sections means. */
  openSection: (section: HomeSectionIndex) => void;
  children: (page: {
    /** Room that the card at the bottom takes. */
    bottomRoom: number;
    showError: (message?: string) => void;
  }) => ReactNode;
}

/** What every layout of the home has around its contents: the links, the card at the bottom, what opens by itself. */
export function HomePage({ header, sheet, openSection, children }: HomePageProps) {
  useFreshBooking();
  const { top } = useCustomInsets();
  const { WhiteBase } = useColors();
  const isPatient = Boolean(useUserId());
  const [bottomRoom, setBottomRoom] = useState(0);
  const translateYChatAccessModal = useSharedValue(0);
  const failure = useSheet<string | undefined>();
  useLinkTargets(openSection);
  const isBusy = useEmployeeLink(failure.open);
  return (
    <RecedingPage
      behind={[translateYChatAccessModal, sheet]}
      style={[styles.page, { paddingTop: top, backgroundColor: WhiteBase }]}
    >
      {header}
      <OptionalPart>
        <HomeBottom setRoom={setBottomRoom} />
      </OptionalPart>
      {children({ bottomRoom, showError: failure.open })}
      <OptionalPart>
        {isPatient ? <ChatAccessModal translateYModal={translateYChatAccessModal} /> : null}
      </OptionalPart>
      <OptionalPart>
        <MoodRecommendationModalWrapper />
        <ProfilePrompts />
      </OptionalPart>
      {isBusy ? (
        <View style={[StyleSheet.absoluteFill, styles.busy]}>
          <AppLoading />
        </View>
      ) : null}
      {failure.visible ? (
        <ErrorWindow
          show={failure.show}
          message={failure.value}
          onClose={() => failure.close()}
          onCloseAnimationFinished={failure.onCloseAnimationFinished}
        />
      ) : null}
    </RecedingPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  busy: { backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});
