import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConsultants } from '@/consultants';
import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { across, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppointmentTagSelector } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { type ConsultantProfile, consultantInCache, fetchConsultant } from '@/server/consultants';
import { useFreshTimes } from '@/server/query';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { SmallConsultantCard } from '@/shared/consultant-card/SmallConsultantCard';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

const MOST = 10;
/** Riyals for 30 minutes. */
const NEAR = 100;

interface MatchedConsultantsProps {
  consultant: ConsultantProfile;
  /** For whom the session is to be; empty for the patient. */
  familyMember?: string;
}

/** Consultants for the same troubles at about the same price, who have time. Nothing at all where there are none. */
export function MatchedConsultantsHOC({ consultant, familyMember }: MatchedConsultantsProps) {
  const price = Number(consultant.cost);
  const isCoupleTherapyScreen = useAppointmentTagSelector() === 'COUPLE_THERAPY';
  const consultants = useConsultants(
    consultant.type,
    { opened: { isCoupleTherapyScreen } },
    {
      budget: [price - NEAR, price + NEAR],
      subcategory: consultant.subcategory.map(({ id }) => id),
      limit: MOST,
    },
  );
  useFreshTimes(consultants);
  const { data = [] } = consultants;
  const others = data.filter(({ _id, showNotify }) => _id !== consultant._id && !showNotify);
  return others.length ? <MatchedConsultants items={others} familyMember={familyMember} /> : null;
}

/** A row of consultants. One that is tapped takes the place of the profile that it stands on. */
function MatchedConsultants(props: { items: ConsultantCardItem[]; familyMember: string | undefined }) {
  const { items, familyMember } = props;
  const problem = useSheet();
  const { busyId, open } = useOtherProfile(familyMember, () => problem.open());
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.matchedConsultatns}
      </AppText>
      <View style={styles.wide}>
        <SidewaysRow contentContainerStyle={styles.cards}>
          {items.map((item) => (
            <SmallConsultantCard
              key={item._id}
              item={item}
              isBusy={busyId === item._id}
              onPress={() => void open(item._id)}
            />
          ))}
        </SidewaysRow>
      </View>
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </View>
  );
}

function useOtherProfile(familyMember: string | undefined, onFailure: () => void) {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const [busyId, setBusyId] = useState<string>();

  const open = async (id: string) => {
    if (busyId || !navigation.isFocused()) return;
    report(matchingEvents.lookalikePressed);
    try {
      if (!consultantInCache(id)) {
        setBusyId(id);
        await fetchConsultant(id);
      }
      // The patient may have gone on to something else meanwhile.
      if (navigation.isFocused()) replaceThis('consultant-profile', { id, familyMember });
    } catch {
      if (navigation.isFocused()) onFailure();
    } finally {
      setBusyId(undefined);
    }
  };
  return { busyId, open };
}

const styles = StyleSheet.create({
  section: { gap: down.edge },
  // The cards scroll out at the edges of the window, not at those of the texts around them.
  wide: { marginHorizontal: -across.edge },
  cards: { paddingHorizontal: across.edge, gap: across.edge },
});
