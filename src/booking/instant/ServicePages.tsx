import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { useIsBigScreen } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { type AppSettings, type InstantServiceType } from '@/server/account';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { durationOf, type InstantOffer, isGeneral, psychologicalConsultation } from './instant-service';
import { NewInstantCard } from './NewInstantCard';

interface ServicePageProps {
  settings: AppSettings | undefined;
  selectedCard: InstantServiceType | undefined;
  onSelect: (item: InstantServiceType) => void;
  offer: InstantOffer;
}

/** A psychological session or a general physician. */
export function InstantConsultStep1({ children, ...props }: ServicePageProps & { children: ReactNode }) {
  const { settings, selectedCard, onSelect, offer } = props;
  const physician = settings?.instantAppointmentsTypes.find(({ tag }) => isGeneral(tag));
  return (
    <Contents>
      <PageTitle>{strings.instantServiceTitle}</PageTitle>
      <View accessibilityRole="radiogroup" aria-label={strings.instantServiceTitle} style={styles.list}>
        {[psychologicalConsultation, ...(physician ? [physician] : [])].map((item) => (
          <NewInstantCard
            key={item.tag}
            {...{ item, selectedCard, onSelect, ...offer }}
            duration={durationOf(item.tag, settings)}
          />
        ))}
      </View>
      {children}
    </Contents>
  );
}

interface SecondPageProps extends ServicePageProps {
  duration: number;
  /** The services couldn't be loaded. */
  problem?: { isOffline: boolean; onRetry: () => void };
}

/** The kinds of specialist. */
export function SecondPage({ settings, selectedCard, onSelect, offer, duration, problem }: SecondPageProps) {
  const { isBigScreen, screenWidth } = useIsBigScreen();
  const width = isBigScreen ? (screenWidth - 48) / 2 : screenWidth - 32;
  const kinds = settings?.instantAppointmentsTypes.filter(({ tag }) => !isGeneral(tag)) ?? [];
  return (
    <Contents>
      <PageTitle>{strings.instantSpecialistTitle}</PageTitle>
      {problem ? <LoadProblem {...problem} /> : null}
      <Row accessibilityRole="radiogroup" aria-label={strings.instantSpecialistTitle} style={styles.grid}>
        {kinds.map((item) => (
          <View key={item.tag} style={{ width }}>
            <NewInstantCard {...{ item, selectedCard, duration, onSelect, ...offer }} />
          </View>
        ))}
      </Row>
    </Contents>
  );
}

/** The card of a running session lies over the end of the page. */
function Contents({ children }: { children: ReactNode }) {
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  return (
    <ScrollView contentContainerStyle={[styles.contents, { paddingBottom: 16 + ongoingAppointmentHeight }]}>
      {children}
    </ScrollView>
  );
}

const PageTitle = ({ children }: { children: string }) => (
  <AppText accessibilityRole="header" look="subject">
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  contents: { padding: 16, gap: down.edge },
  list: { gap: down.edge },
  grid: { flexWrap: 'wrap', gap: 16 },
});
