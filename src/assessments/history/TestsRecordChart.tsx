import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutDown } from 'react-native-reanimated';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { useRtl } from '@/foundation/language';
import { across, corner, down, looks, tall } from '@/foundation/look';
import { height, phoneWidth, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type TestKind } from '@/foundation/store/types';
import { inkOn, useColors } from '@/foundation/theme';
import { useGetTestsResults } from '@/server/assessments';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { findScale } from '../scales/catalogue';
import { contentsOf, getResultText, hasScore } from '../scales/meanings';
import { gridOf, lineThrough, PLACES, type Point, pointsOf, topOf } from './chart';
import { resultInWords, scaleName } from './result-words';
import { SectionTitle } from './SectionTitle';

type Series = { kind: string; color: string; points: Point[] };
type Chosen = { kind: string; place: number };

interface TestsRecordChartProps {
  /** Shows this measure alone, up to its highest total. The page goes on without a chart that can't be read. */
  kind?: TestKind;
}

/** The newest results of each measure, as lines. A tap on a result tells what it means. */
export function TestsRecordChart({ kind }: TestsRecordChartProps) {
  const { data, isError, isPaused, isLoading, isRefetching, refetch } = useGetTestsResults();
  if (!data?.length && (isError || isPaused)) {
    return kind ? null : (
      <LoadProblem isOffline={isPaused} title={strings.chartNotLoaded} onRetry={() => void refetch()} />
    );
  }
  const shown = (data ?? []).flatMap(({ testName, results }) => {
    const color = findScale('kind', testName)?.color;
    return color && (!kind || testName === kind) ? [{ kind: testName, color, results }] : [];
  });
  const ceiling = (data?.length ? contentsOf(kind)?.maximum : undefined) ?? 50;
  const top = topOf(
    ceiling,
    shown.flatMap(({ results }) => results),
  );
  const series = shown.map(({ results, ...line }) => ({ ...line, points: pointsOf(results, top) }));
  // An empty history that is being read again may be older than the result on the screen.
  const isEmpty = data?.length === 0 && !isRefetching;
  const isWaiting = isLoading || (data?.length === 0 && isRefetching);
  if (kind && isEmpty) return null;

  return (
    <View style={styles.section}>
      <SectionTitle title={strings.chart} isRefetching={isRefetching} />
      <Chart series={series} top={top} />
      <Legend series={series} />
      {isWaiting || isEmpty ? (
        <View style={styles.cover}>{isEmpty ? <Invitation /> : <AppSpinner />}</View>
      ) : null}
    </View>
  );
}

function Chart({ series, top }: { series: readonly Series[]; top: number }) {
  const { Gray01, Gray03, WhiteBase } = useColors();
  const rtl = useRtl();
  const { screenWidth } = useIsBigScreen();
  // Its pages are no wider than a phone.
  const room = Math.min(screenWidth, phoneWidth.maxWidth) - 2 * across.edge;
  const [chosen, setChosen] = useState<Chosen>();
  const breadth = room - AXIS - 2 * BESIDE;
  /** From the reading start, where the first result stands. */
  const placed = ({ x, y }: { x: number; y: number }) => {
    const fromStart = AXIS + BESIDE + x * breadth;
    return { x: rtl ? room - fromStart : fromStart, y: ABOVE + y * TALL };
  };
  const chosenLine = series.find(({ kind }) => kind === chosen?.kind);
  const chosenPoint = chosenLine?.points[chosen?.place ?? 0];

  return (
    <View style={styles.chart}>
      {/* For fingers only: a tap beside the results lets go of the one that was chosen. */}
      <Touchable
        aria-hidden
        focusable={false}
        importantForAccessibility="no-hide-descendants"
        activeOpacity={1}
        onPress={() => setChosen(undefined)}
        style={StyleSheet.absoluteFill}
      />
      <View aria-hidden style={styles.drawing}>
        <Svg width={room} height={WHOLE}>
          {gridOf(top).map((_, step, lines) => {
            const y = placed({ x: 0, y: step / (lines.length - 1) }).y;
            const [from, to] = rtl ? [0, room - AXIS] : [AXIS, room];
            return <Line key={step} x1={from} x2={to} y1={y} y2={y} stroke={Gray03} strokeWidth={1} />;
          })}
          {series.map(({ kind, color, points }) => {
            const stroke = chosenLine && chosenLine.kind !== kind ? Gray01 : color;
            const places = points.map(placed);
            return [
              <Path key={kind} d={lineThrough(places)} fill="none" stroke={stroke} strokeWidth={2} />,
              ...places.map(({ x, y }, at) => (
                <Circle
                  key={`${kind} ${at}`}
                  cx={x}
                  cy={y}
                  r={4}
                  fill={stroke}
                  stroke={WhiteBase}
                  strokeWidth={1}
                />
              )),
            ];
          })}
        </Svg>
        <Axes top={top} placed={placed} />
      </View>
      {series.map(({ kind, points }) =>
        points.map((point, place) => {
          const { x, y } = placed(point);
          const isChosen = chosen?.kind === kind && chosen.place === place;
          return (
            <Touchable
              key={`${kind} ${place}`}
              activeOpacity={1}
              aria-label={resultInWords(kind, point.value)}
              aria-pressed={isChosen}
              onPress={() => setChosen({ kind, place })}
              style={[styles.target, { left: x - TARGET / 2, top: y - TARGET / 2 }]}
            />
          );
        }),
      )}
      {chosenLine && chosenPoint ? (
        <Bubble
          key={`${chosenLine.kind} ${chosen?.place}`}
          {...placed(chosenPoint)}
          room={room}
          kind={chosenLine.kind}
          color={chosenLine.color}
          value={chosenPoint.value}
        />
      ) : null}
    </View>
  );
}

interface AxesProps {
  top: number;
  placed: (share: { x: number; y: number }) => { x: number; y: number };
}

function Axes({ top, placed }: AxesProps) {
  const rtl = useRtl();
  return (
    <>
      {gridOf(top).map((value, step, lines) => (
        <AppText
          key={step}
          look="tiny"
          variant="Black02"
          textAlign={rtl ? 'left' : 'right'}
          style={[
            styles.value,
            rtl ? { right: 0 } : { left: 0 },
            { top: placed({ x: 0, y: step / (lines.length - 1) }).y - LABEL / 2 },
          ]}
        >
          {Math.round(value)}
        </AppText>
      ))}
      {Array.from({ length: PLACES }, (_, place) => (
        <AppText
          key={place}
          look="tiny"
          variant="Black02"
          textAlign="center"
          style={[styles.place, { left: placed({ x: place / (PLACES - 1), y: 1 }).x - LABEL }]}
        >
          {place + 1}
        </AppText>
      ))}
    </>
  );
}

interface BubbleProps {
  x: number;
  y: number;
  /** The chart's width. */
  room: number;
  kind: string;
  color: string;
  value: number;
}

/** What the chosen result means, above its point. */
function Bubble({ x, y, room, kind, color, value }: BubbleProps) {
  const ink = inkOn(color);
  const left = Math.max(0, Math.min(x - BUBBLE / 2, room - BUBBLE));
  return (
    <Animated.View
      aria-hidden
      entering={FadeInUp}
      exiting={FadeOutDown.duration(700)}
      style={[styles.above, { bottom: WHOLE - y + height(10) }]}
    >
      <View style={[styles.mark, { left: x - MARK / 2, backgroundColor: color }]} />
      <View style={[styles.bubble, { left, backgroundColor: color }]}>
        {hasScore(kind, value) ? (
          <AppText look="tiny" strong textAlign="center" variant={ink}>
            {value}
          </AppText>
        ) : null}
        <AppText look="badge" textAlign="center" variant={ink}>
          {getResultText(kind, value)}
        </AppText>
      </View>
    </Animated.View>
  );
}

const Legend = ({ series }: { series: readonly Series[] }) => (
  <Row style={styles.legend}>
    {series.map(({ kind, color }) => (
      <Row key={kind} alignItems="center" style={styles.entry}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <AppText look="tiny">{scaleName(kind)}</AppText>
      </Row>
    ))}
  </Row>
);

/** Nothing was measured yet. */
function Invitation() {
  const navigation = useNavigation();
  return (
    <>
      <VariantView variant="Gray02" style={styles.nothing}>
        <AppText look="note" variant="Black02" textAlign="center">
          {strings.didNotMakeMeasure}
        </AppText>
      </VariantView>
      <ActionButton
        btnText={strings.startNow2}
        onPress={() => navigation.goBack()}
        textBtnStyle={styles.startText}
        btnStyle={styles.start}
      />
    </>
  );
}

const WHOLE = height(220);
/** For the highest point, and for the numbers below the lines. */
const ABOVE = height(12);
const BELOW = height(28);
const TALL = WHOLE - ABOVE - BELOW;
/** For the values beside the lines. */
const AXIS = width(32);
const BESIDE = width(16);
const LABEL = height(18);
const TARGET = 32;
const MARK = width(10);
const BUBBLE = width(104);

const styles = StyleSheet.create({
  section: { paddingHorizontal: across.edge, paddingTop: down.apart },
  chart: { height: WHOLE, marginTop: down.edge },
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  value: { position: 'absolute', width: AXIS - across.close, lineHeight: LABEL },
  place: { position: 'absolute', bottom: 0, width: 2 * LABEL, lineHeight: LABEL },
  target: { position: 'absolute', width: TARGET, height: TARGET, borderRadius: corner.round },
  above: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  mark: {
    position: 'absolute',
    bottom: -MARK / 2 + 2,
    width: MARK,
    height: MARK,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
  bubble: { width: BUBBLE, padding: across.close, borderRadius: 7 },
  legend: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.close, marginTop: down.close },
  entry: { gap: across.tight },
  dot: { width: width(9), height: width(9), borderRadius: corner.round },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  nothing: {
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderRadius: corner.box,
    marginBottom: down.edge,
  },
  startText: { fontSize: looks.note.size },
  start: {
    height: tall.chip,
    borderRadius: corner.field,
    paddingHorizontal: across.near,
  },
});
