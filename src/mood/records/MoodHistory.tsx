import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { across, corner, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ListTabs } from '@/shared/list-tabs/ListTabs';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, outline } from '@/ui-kit/icons/draw';
import { circledPlus } from '@/ui-kit/icons/shapes';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { MoodHistoryContext } from '../contexts';
import StatisticsTab from '../statistics/StatisticsTab';
import { MoodHistoryTab } from './MoodHistoryTab';

/** Looks back at the moods of the patient: what they amount to, and day by day. */
export default function MoodHistory() {
  const { showToggles = false } = useRouteParams<'mood-history-screen'>();
  const { top, bottom } = useCustomInsets();
  const translateYEditModal = useSharedValue(0);
  const translateYDetailsModal = useSharedValue(0);
  return (
    <MoodHistoryContext value={{ translateYEditModal, translateYDetailsModal }}>
      <RecedingPage
        behind={[translateYEditModal, translateYDetailsModal]}
        style={{ paddingTop: top, paddingBottom: bottom }}
      >
        <AppStatusBar barStyle="dark-content" />
        <View>
          <AppHeader title={strings.history} />
          <AddMood />
        </View>
        <ListTabs
          initial="statistics-tab"
          tabs={[
            { name: 'history-tab', title: strings.history, list: <MoodHistoryTab /> },
            {
              name: 'statistics-tab',
              title: strings.statistics,
              list: <StatisticsTab showToggles={showToggles} />,
            },
          ]}
        />
      </RecedingPage>
    </MoodHistoryContext>
  );
}

const addIcon = outline(circledPlus, { color: blue });

/** The button lies on the header. Within it, it would push the title out of the middle. */
const AddMood = () => (
  <Row style={styles.end}>
    <Touchable
      activeOpacity={0.7}
      aria-label={strings.addMood}
      onPress={() => navigate('mood-details-screen')}
      style={styles.button}
    >
      <Row alignItems="center" style={styles.add}>
        <AppText look="text" strong variant="BlueBase">
          {strings.addMood}
        </AppText>
        <AppIcon icon={addIcon} size={24} />
      </Row>
    </Touchable>
  </Row>
);

const styles = StyleSheet.create({
  end: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: across.edge,
    pointerEvents: 'box-none',
  },
  button: { minHeight: TOUCH, justifyContent: 'center', borderRadius: corner.box },
  add: { gap: 2 },
});
