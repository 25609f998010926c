/*
 * Shows a card with the shyness score from before the course and the one from after it, each as a
 * ring out of 70 with its verdict in words. The subscription goes through `joinedAt` into
 * `useShynessTests`, which yields two optional results and a count of people. `Result` draws one
 * line and shows its children only where a score is absent, so the section picks the button for
 * each line by what it passes as children. Both buttons share one `openScale`, which pushes the
 * scale on top of this screen.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, LinearTransition } from 'react-native-reanimated';
import { getResultText } from '@/assessments/record-card';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { type CourseSubscriptionRecord, useShynessTests } from '@/server/courses';
import { usersIcon } from '@/shared/program-card/icons';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { gray, green, outline } from '@/ui-kit/icons/draw';
import { circledTick, heart } from '@/ui-kit/icons/shapes';
import { ProgressRing } from '@/ui-kit/states/ProgressRing';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { FreePill } from './FreePill';
import { joinedAt } from './joined-at';
import { useOpenScale } from './use-open-scale';

/** The highest score. */
const MOST = 70;

/** How shy the patient was before the course, and is since. */
export default function ShynessScaleSection({ subscription }: { subscription?: CourseSubscriptionRecord }) {
  // The moment is null as long as there is no subscription, and otherwise `createdAt` in
  // milliseconds.
  const { data, isError, isPaused, isRefetching } = useShynessTests(joinedAt(subscription));
  const navigation = useRootNavigation();
  const openScale = useOpenScale(navigation.push);
  // The section is an extra beside the course, so it shows no error of its own. An error or a
  // paused request hides it even if `data` still holds an earlier answer.
  if (!data || isError || isPaused) return null;

  // Either may be absent. Somebody new sees both lines, with a button to start in the first. After
  // joining without a first result, only the second line is left, and its button appears once
  // `isFinished` is true. With both results there is no button at all.
  const { before, after } = data.progress;
  return (
    <Animated.View
      {...hiddenFromRecordings}
      entering={FadeInDown}
      // Browsers would stretch the letters while the section grows.
      layout={isPhoneApp ? LinearTransition : undefined}
    >
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        <Row alignItems="center" style={styles.head}>
          <VariantView variant="Gray02" style={styles.emblem}>
            <AppIcon icon={shyHeart} />
          </VariantView>
          <AppText accessibilityRole="header" look="text" strong style={styles.title}>
            {strings.shynessScale}
          </AppText>
          {isRefetching ? <AppSpinner size={20} /> : null}
          <FreePill />
        </Row>
        {/* A patient who has joined without a result can't get one from before the course any more. */}
        {subscription && !before ? null : (
          <Result label={strings.beforeCourse} total={before?.total} color="#FF9A3D">
            <ActionButton btnText={strings.startNow3} onPress={openScale} btnStyle={styles.button} />
          </Result>
        )}
        <Result label={strings.afterCourse} total={after?.total} color={green}>
          {subscription?.isFinished ? (
            <ActionButton btnText={strings.continue} onPress={openScale} btnStyle={styles.button} />
          ) : null}
        </Result>
        <Row variant="Gray02" alignItems="center" style={styles.foot}>
          <AppIcon icon={usersIcon} size={20} />
          <AppText look="note" variant="Black02">
            {String(strings.formatString(strings.usersTookTest, { number: data.totalCount }))}
          </AppText>
        </Row>
      </VariantView>
    </Animated.View>
  );
}

interface ResultProps {
  label: string;
  /**
   * Undefined means that there is no result. Zero counts as a result.
   */
  total: number | undefined;
  /** The colour of the ring. */
  color: string;
  /** In place of a result. */
  children: ReactNode;
}

function Result({ label, total, color, children }: ResultProps) {
  const { Gray03 } = useColors();
  // Compared with undefined and not tested for truth, because a score of 0 would otherwise look
  // like a scale not yet taken.
  const isThere = total !== undefined;
  // A total of 40 fills 40 / 70, about 0.57 of the ring, and reads "40/70". Without a result the
  // ring is empty and reads a plain "0", the children take the place of the verdict, and the tick
  // is gray.
  return (
    <Row alignItems="center" borderVariant="Gray03" style={styles.result}>
      <ProgressRing
        arcs={[{ share: (total ?? 0) / MOST, color }]}
        rest={Gray03}
        size={Math.round(width(88))}
        thickness={Math.round(width(10))}
      >
        <Row style={styles.score}>
          <AppText look="subject" strong>
            {total ?? 0}
          </AppText>
          {isThere ? <AppText look="badge" weight="400">{`/${MOST}`}</AppText> : null}
        </Row>
      </ProgressRing>
      <View style={styles.words}>
        <AppText look="text" strong>
          {label}
        </AppText>
        {isThere ? (
          <AppText look="text" variant="BlueBase">
            {getResultText('shyness-scale-test', total)}
          </AppText>
        ) : (
          children
        )}
      </View>
      <AppIcon icon={isThere ? doneIcon : openIcon} />
    </Row>
  );
}

/**
 * The path after the heart draws a face inside it: two eyes at the height of 10, and a mouth that
 * starts and ends at 13.5 and sinks to 14.9 between, which makes a smile, as y grows downwards.
 */
const shyHeart = outline(`${heart()}M9.25 10h.01M14.75 10h.01M9 13.5c.75.9 1.8 1.4 3 1.4s2.25-.5 3-1.4`, {
  color: '#5F4AF5',
});
/**
 * The same tick serves both states, so the colour alone tells a finished line from an open one.
 */
const doneIcon = outline(circledTick, { color: green });
const openIcon = outline(circledTick, { color: gray });

/**
 * `overflow: 'hidden'` cuts the gray foot to the round corners of the card. The title's `flex: 1`
 * pushes the spinner and the pill to the end of the head.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: down.far,
    marginHorizontal: across.edge,
    borderWidth: 1,
    borderRadius: corner.box,
    overflow: 'hidden',
  },
  head: { padding: across.near, gap: across.near },
  emblem: { padding: across.close, borderRadius: corner.box },
  title: { flex: 1 },
  result: { padding: across.near, gap: across.edge, borderTopWidth: 1 },
  // A score reads from the left in both languages.
  score: { flexDirection: 'row', alignItems: 'baseline' },
  words: { flex: 1, gap: down.close, alignItems: 'stretch' },
  button: { height: 44, alignSelf: 'stretch' },
  foot: { padding: across.near, gap: across.close },
});
