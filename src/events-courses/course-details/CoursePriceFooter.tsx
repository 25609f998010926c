import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { across, down, TOUCH } from '@/foundation/look';
import { useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type ShownCourse } from '@/server/courses';
import { isPaidByPlus, useHalvioPlusSubscription } from '@/server/membership';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { outline } from '@/ui-kit/icons/draw';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Spoken } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { FooterBar } from '../joining/FooterBar';
import { OfferPrice } from '../joining/OfferPrice';
import { useJoinCourse } from './use-join-course';
import { type CourseVideoStatus } from './video-status';

interface CoursePriceFooterProps {
  course: ShownCourse;
  videoStatus: CourseVideoStatus;
}

/**
 * What the course costs, and the way into it. For those who have joined it only says why a film doesn't open.
 */
export function CoursePriceFooter({ course, videoStatus }: CoursePriceFooterProps) {
  const { bottom } = useCustomInsets();
  return (
    <View>
      <StatusStrip status={videoStatus} />
      {course.hasJoined ? <View style={{ height: bottom }} /> : <PriceBar course={course} />}
    </View>
  );
}

function PriceBar({ course }: { course: ShownCourse }) {
  const { data: usage } = useHalvioPlusSubscription();
  const isWithPlus = isPaidByPlus(usage?.coursesCount);
  const problem = useSheet<string>();
  const { join, isJoining } = useJoinCourse(course._id, problem.open);
  return (
    <FooterBar>
      <View style={styles.price}>
        <AppText look="note" variant="Black02">
          {isWithPlus ? strings.price2 : strings.priceBeforeVat}
        </AppText>
        <OfferPrice isWithPlus={isWithPlus} price={course.price} oldPrice={course.oldPrice} />
      </View>
      <ActionButton
        btnText={strings.registerNow2}
        isLoading={isJoining}
        onPress={() => join()}
        btnStyle={styles.button}
      />
      <ErrorWindow state={problem} />
    </FooterBar>
  );
}

const reloadIcon = (color: string) =>
  outline('M20.25 4.75v4.5h-4.5M3.75 19.25v-4.5h4.5M19.5 9.25a8 8 0 0 0-13.9-2M4.5 14.75a8 8 0 0 0 13.9 2', {
    color,
  });

/** Says why a film doesn't open, until something else is to be said. */
function StatusStrip({ status }: { status: CourseVideoStatus }) {
  const { text, textVariat = 'BlackBase', variant = 'OrangeBase', onError } = status;
  const colors = useColors();
  if (!text) return null;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} role="alert">
      <Row variant={variant} alignItems="center" justifyContent="space-between" style={styles.strip}>
        <AppText look="note" variant={textVariat} style={styles.words}>
          {text}
        </AppText>
        <Spoken text={text} />
        {onError ? (
          <AppPressableIcon
            icon={reloadIcon(colors[textVariat])}
            onPress={onError}
            touchableProps={{ accessibilityLabel: strings.tryAgain }}
          />
        ) : null}
      </Row>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  price: { flex: 1, gap: down.tight },
  words: { flexShrink: 1 },
  button: { minWidth: width(183), paddingHorizontal: across.edge },
  strip: { minHeight: Math.max(TOUCH, 40), paddingHorizontal: across.edge, gap: across.near },
});
