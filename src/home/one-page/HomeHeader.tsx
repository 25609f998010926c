import { recordedAs, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { WordMark } from '@/platform/splash/WordMark';
import { useUserId } from '@/server/account';
import { magnifier, outline } from '@/ui-kit/icons/draw';
import { Row } from '@/ui-kit/view/Row';
import { HeaderIcon } from '../header/HeaderIcon';
import { HeaderRow } from '../header/HeaderRow';
import { NotificationComponent } from '../header/NotificationComponent';

const searchIcon = outline(magnifier);

/** The logo, then search and inbox. Guests have no inbox. */
export function HomeHeader() {
  const navigation = useRootNavigation();
  const isPatient = Boolean(useUserId());
  const search = () => {
    report(homeEvents.searchPressed);
    navigation.navigate('new-consultants-screen');
  };
  return (
    <HeaderRow>
      <WordMark width={width(96)} />
      <Row>
        <HeaderIcon
          icon={searchIcon}
          name={strings.findConsultant}
          onPress={search}
          recorded={recordedAs('Services_Chosen_Home_screen')}
        />
        {isPatient ? <NotificationComponent /> : null}
      </Row>
    </HeaderRow>
  );
}
