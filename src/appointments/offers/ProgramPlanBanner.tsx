/*
 * Shows a recommended program as a card with two buttons below it. Later folds the surrounding
 * banner through the parent's callback, and so does leaving home; continuing reports the choice
 * and opens the list of consultants for the program. The membership is looked up here and passed
 * to the card.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { useHalvioPlusSubscription } from '@/server/membership';
import { programItem, type ProgramRecord } from '@/server/programs';
import { ProgramCard } from '@/shared/program-card/ProgramCard';
import { OfferButtons } from './OfferButtons';

interface ProgramPlanBannerProps {
  program: ProgramRecord;
  onLaterPressed: () => void;
  /** Home is in front. */
  isFocused: boolean;
  programTreatmentPlanId: string | undefined;
}

/** A program that a consultant recommends. The next step is to choose with whom. */
export function ProgramPlanBanner(props: ProgramPlanBannerProps) {
  const { program, onLaterPressed, isFocused, programTreatmentPlanId } = props;
  const navigation = useRootNavigation();
  const { data, isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  // The parent may pass a new function at each render. The effect event reaches the latest one,
  // while the effect itself depends on focus alone.
  const fold = useEffectEvent(onLaterPressed);
  // Folds on losing focus, and on mount if home is already behind another page. Regaining focus
  // does nothing, so the banner stays folded.
  useEffect(() => {
    if (!isFocused) fold();
  }, [isFocused]);

  const onContinue = () => {
    report(appointmentEvents.plannedProgramChosen, { programId: program._id });
    navigation.navigate('program-consultants', {
      programId: program._id,
      programDuration: program.duration,
      program,
      programTreatmentPlanId,
    });
  };
  // Only the card is kept out of recordings; the buttons lie outside that wrapper.
  return (
    <View>
      <View {...hiddenFromRecordings} style={styles.card}>
        <ProgramCard
          item={programItem(program)}
          noFavoriteButton
          isFromPlanBanner
          isHalvioPlusSubscribed={isHalvioPlusSubscribed}
          halvioPlusSubscriptionPresentage={data?.amount ?? 0}
          programTreatmentPlanId={programTreatmentPlanId}
        />
      </View>
      <OfferButtons onLaterPressed={onLaterPressed} onContinue={onContinue} />
    </View>
  );
}

/**
 * The paddings come after `phoneWidth`, so they win if both set the same property.
 */
const styles = StyleSheet.create({
  card: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.close },
});
