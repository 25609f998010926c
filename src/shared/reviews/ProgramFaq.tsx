import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { useEventFaq } from '@/server/events';
import { useProgramFaq } from '@/server/programs';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { DownArrowSvg, UpArrowSvg } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** What the questions are about. */
type ProgramFaqProps =
  | { programId: string | undefined; eventId?: undefined }
  | { eventId: string | undefined; programId?: undefined };

/** Questions about a program or an event. One at a time shows its answer. Without any there is no section. */
export function ProgramFaq({ programId, eventId }: ProgramFaqProps) {
  const ofProgram = useProgramFaq(programId);
  const ofEvent = useEventFaq(eventId);
  const questions = (eventId ? ofEvent : ofProgram).data;
  const [openIndex, setOpenIndex] = useState<number>();
  if (!questions?.length) return null;
  return (
    // Browsers would stretch the letters during the movement.
    <Animated.View layout={isPhoneApp ? LinearTransition : undefined}>
      <AppText accessibilityRole="header" look="body" strong style={styles.heading}>
        {strings.FAQ}
      </AppText>
      {questions.map((item, index) => (
        <ProgramFaqItem key={index} {...{ item, index, openIndex, setOpenIndex }} />
      ))}
    </Animated.View>
  );
}

interface ProgramFaqItemProps {
  item: { title: string; answer: string };
  index: number;
  openIndex: number | undefined;
  setOpenIndex: (index: number | undefined) => void;
}

function ProgramFaqItem({ item, index, openIndex, setOpenIndex }: ProgramFaqItemProps) {
  const { white, Gray02 } = useColors();
  const isOpen = index === openIndex;
  return (
    <AnimatedColorView state={isOpen} colorRange={[white, Gray02]}>
      <Touchable
        accessibilityRole="button"
        aria-expanded={isOpen}
        activeOpacity={0.7}
        onPress={() => setOpenIndex(isOpen ? undefined : index)}
      >
        <Row alignItems="center" justifyContent="space-between" style={styles.question}>
          <AppText look="body" strong={isOpen} style={styles.title}>
            {item.title.trim()}
          </AppText>
          <AppIcon icon={isOpen ? UpArrowSvg : DownArrowSvg} />
        </Row>
      </Touchable>
      {isOpen ? (
        <Animated.View entering={FadeInDown.duration(250)} exiting={FadeOutUp.duration(150)}>
          <View style={styles.answer}>
            <AppText look="text">{item.answer.trim()}</AppText>
          </View>
        </Animated.View>
      ) : null}
    </AnimatedColorView>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: across.edge, paddingTop: down.edge, paddingBottom: down.close },
  question: { padding: across.edge, gap: across.near },
  title: { width: '80%' },
  answer: { paddingHorizontal: across.edge, paddingBottom: down.edge },
});
