/*
 * Lays out the top row of the home page: the mood entry first, then search, inbox and help icons.
 * The two shared values go straight on to the mood entry; nothing here reads them. The inbox is
 * rendered only when there is a user id, while search and help need none. The handlers for search
 * and help report their own event and then leave the rest to navigation or the support messenger.
 */
import { type SharedValue } from 'react-native-reanimated';
import { recordedAs, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useUserId } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { presentSupport } from '@/foundation/support-messenger';
import { sendFullStorySessionUrlToIntercom } from '@/server/session';
import { CustomerServiceSvg } from '@/ui-kit/icons';
import { magnifier, outline } from '@/ui-kit/icons/draw';
import { Row } from '@/ui-kit/view/Row';
import { HeaderIcon, HeaderRow } from './HeaderRow';
import { MoodEntry } from './MoodEntry';
import { NotificationComponent } from './NotificationComponent';

/**
 * Built once for the module, so that renders hand the same icon on.
 */
const searchIcon = outline(magnifier);

interface HomeHeaderV2Props {
  /** Receives how far the sheet is open in which a mood is noted. */
  translateYMoodSettingsModal: SharedValue<number>;
  /** How far the page below is scrolled; less than 0 while it is pulled down. */
  scrolled: SharedValue<number>;
}

/** The greeting with the question for today's mood, then search, inbox and help. */
export function HomeHeaderV2({ translateYMoodSettingsModal, scrolled }: HomeHeaderV2Props) {
  const navigation = useRootNavigation();
  // An undefined or empty id counts as no patient, and the inbox is left out.
  const isPatient = Boolean(useUserId());

  const search = () => {
    report(homeEvents.consultationSearchPressed);
    navigation.navigate('new-consultants-screen');
  };
  const askForHelp = () => {
    // The result is dropped rather than awaited, so the report and the session call below don't
    // wait for the messenger.
    void presentSupport();
    report(homeEvents.supportPressed);
    sendFullStorySessionUrlToIntercom();
  };
  return (
    <HeaderRow>
      <MoodEntry translateYModal={translateYMoodSettingsModal} scrolled={scrolled} />
      <Row>
        <HeaderIcon
          icon={searchIcon}
          name={strings.findConsultant}
          onPress={search}
          recorded={recordedAs('Consultation_Searched')}
        />
        {isPatient ? <NotificationComponent /> : null}
        <HeaderIcon
          icon={CustomerServiceSvg}
          name={strings.customerSupport}
          onPress={askForHelp}
          recorded={recordedAs('customerServices')}
        />
      </Row>
    </HeaderRow>
  );
}
