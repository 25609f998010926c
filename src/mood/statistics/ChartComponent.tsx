import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { closeIcon } from '@/ui-kit/icons/marks';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type ShownRecord } from '@/server/mood';
import { calculateDrawingValues, DAY, FACE, levelOf, type LineValues, MIDDLE, TOP } from './drawing-values';
import { isRecord, type WeekDayEntry } from './moods-by-day';

interface ChartComponentProps {
  data: readonly WeekDayEntry[];
  /** The week has no record: the chart shows an example, and how to begin. */
  isEmpty: boolean;
  onPress: (record: ShownRecord) => void;
}

/** The last seven days as faces at three heights, with lines that grow from one to the next. */
export function ChartComponent({ data, isEmpty, onPress }: ChartComponentProps) {
  // The lines of the chart are drawn again each time that it comes into view.
  const [look, setLook] = useState(0);
  useWhenInFront(() => setLook((before) => before + 1));
  const lines = calculateDrawingValues(data);
  const first = data.findIndex((day) => day.data);
  return (
    <View style={styles.chart}>
      <AppText accessibilityRole="header" look="text" strong>
        {strings.moodChart}
      </AppText>
      <View style={styles.frame}>
        {GRID.map((bottom) => (
          <VariantView key={bottom} variant="Gray03" style={[styles.grid, { bottom }]} />
        ))}
        <View aria-hidden={isEmpty} style={styles.days}>
          {data.map((item, at) => (
            <ChartDay
              key={`${item._id} ${look}`}
              item={item}
              at={at}
              lineValues={lines[at]!}
              isBefore={at < first}
              onPress={onPress}
            />
          ))}
        </View>
        <Row style={styles.names}>
          {data.map((item) => (
            <DayName key={item._id} item={item} />
          ))}
        </Row>
        {isEmpty ? <Beginning /> : null}
      </View>
    </View>
  );
}

const Beginning = () => (
  <View style={styles.beginning}>
    <VariantView variant="Gray02" style={styles.hint}>
      <AppText look="tiny" textAlign="center">
        {strings.enterMoodThisWeek}
      </AppText>
    </VariantView>
    <ActionButton
      btnText={strings.startNow2}
      onPress={() => navigate('mood-details-screen')}
      btnStyle={styles.start}
      textBtnStyle={styles.startText}
    />
  </View>
);

const DayName = ({ item }: { item: WeekDayEntry }) => (
  <View aria-hidden style={styles.name}>
    <AppText look="tiny" variant="Black02" textAlign="center" numberOfLines={1}>
      {item.dayName}
    </AppText>
  </View>
);

interface ChartDayProps {
  item: WeekDayEntry;
  /** Its place in the week. */
  at: number;
  lineValues: LineValues;
  /** Nothing had been recorded in this week yet. */
  isBefore: boolean;
  onPress: (record: ShownRecord) => void;
}

function ChartDay({ item, at, lineValues, isBefore, onPress }: ChartDayProps) {
  const rtl = useRtl();
  const { data, dayName } = item;
  const side = rtl ? 'right' : 'left';
  if (!data) {
    return isBefore ? (
      <VariantView
        aria-hidden
        variant="Gray03"
        style={[styles.face, styles.missing, { [side]: at * DAY + (DAY - FACE) / 2, bottom: MIDDLE - FACE }]}
      >
        <AppIcon icon={closeIcon} size={10} />
      </VariantView>
    ) : null;
  }
  const { line, delay } = lineValues;
  const record = isRecord(data) ? data : undefined;
  return (
    <>
      {line ? <Line {...line} delay={delay} start={at * DAY + DAY / 2} /> : null}
      <Animated.View
        entering={FadeIn.delay(delay - LEAD)}
        style={[styles.place, { [side]: at * DAY, bottom: levelOf(data.mood.rank) - FACE }]}
      >
        <Touchable
          disabled={!record}
          hitSlop={across.edge}
          aria-label={`${dayName}: ${record ? localText(record.mood.name) : ''}`}
          onPress={() => record && onPress(record)}
        >
          <VariantView variant="Gray03" style={styles.face}>
            <ImageWithBlurhash
              imageUri={record ? record.mood.imageUri : String(data.mood.image)}
              blurhash={data.mood.blurhash}
              imageStyle={[styles.face, !record && styles.pale]}
            />
          </VariantView>
        </Touchable>
      </Animated.View>
    </>
  );
}

type LineProps = NonNullable<LineValues['line']> & {
  delay: number;
  /** The distance from the side where reading begins. */
  start: number;
};

/** Where a line lies. It begins in the middle of a face and turns about that point. */
export const line2Style = ({ bottom, rotateZ, length }: Omit<LineProps, 'duration'>, isRtl: boolean) => ({
  bottom,
  width: length,
  transformOrigin: isRtl ? 'right center' : 'left center',
  transform: [{ rotateZ: `${isRtl ? rotateZ : -rotateZ}deg` }],
});

function Line(line: LineProps) {
  const { delay, duration, length, start } = line;
  const rtl = useRtl();
  const { BlueBase } = useColors();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withDelay(delay, withTiming(1, { duration, easing: Easing.linear })));
  }, [progress, delay, duration]);
  const grown = useAnimatedStyle(
    () => ({ transform: [{ translateX: (progress.get() - 1) * (rtl ? -length : length) }] }),
    [progress, length, rtl],
  );
  return (
    <View aria-hidden style={[styles.line, { [rtl ? 'right' : 'left']: start }, line2Style(line, rtl)]}>
      <Animated.View style={[styles.bar, { backgroundColor: BlueBase }, grown]} />
    </View>
  );
}

/** Milliseconds. A face appears this long before the line that leads on from it. */
const LEAD = 150;
const NAMES = height(24);
const GRID = [NAMES, height(104), height(184)];

const styles = StyleSheet.create({
  chart: { gap: down.apart, paddingVertical: down.far },
  frame: { width: 7 * DAY, alignSelf: 'center', height: TOP + NAMES },
  grid: { position: 'absolute', left: 0, right: 0, height: 1 },
  days: { height: TOP },
  place: { position: 'absolute', width: DAY, alignItems: 'center' },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  missing: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  pale: { opacity: 0.4 },
  line: { position: 'absolute', height: 2, ...clipped },
  bar: { width: '100%', height: 2 },
  names: { height: NAMES, alignItems: 'flex-end' },
  name: { width: DAY },
  beginning: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: down.near },
  hint: { borderRadius: corner.box, paddingHorizontal: across.near, paddingVertical: down.close },
  start: { height: TOUCH, paddingHorizontal: across.edge },
  startText: { fontSize: 13 },
});
