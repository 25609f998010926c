import { StyleSheet, View } from 'react-native';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type SessionDuration } from '@/server/consultants';
import { ChoiceTile, TileGrid } from '@/shared/calendar/ChoiceTile';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { icon30Minutes, icon45Minutes, icon60Minutes } from './icons';

interface DurationListProps {
  durations: SessionDuration[];
  chosen: SessionDuration | undefined;
  onChoose: (duration: SessionDuration | undefined) => void;
}

const icons: Record<number, string> = { 15: icon45Minutes, 45: icon45Minutes, 60: icon60Minutes };
const RECOMMENDED = 45;

const inOrder = (durations: SessionDuration[]) => durations.toSorted((a, b) => a.duration - b.duration);
const isSame = (one: SessionDuration | undefined, other: SessionDuration) => one?._id === other._id;
const textOf = ({ duration }: SessionDuration) => `${duration} ${strings.minutes}`;

/** How long the session lasts. */
export function DurationList({ durations, chosen, onChoose }: DurationListProps) {
  return (
    <View style={styles.block}>
      <AppText look="body" strong accessibilityRole="header">
        {strings.appointmentDuration2}
      </AppText>
      <TileGrid label={strings.appointmentDuration2}>
        {inOrder(durations).map((duration) => {
          const isChosen = isSame(chosen, duration);
          return (
            <ChoiceTile
              key={duration._id}
              label={textOf(duration)}
              isChosen={isChosen}
              onPress={() => onChoose(isChosen ? undefined : duration)}
              icon={(color) => (
                <AppIcon
                  icon={icons[duration.duration] ?? icon30Minutes}
                  variant={color}
                  variantType="stroke"
                />
              )}
              badge={
                duration.duration === RECOMMENDED
                  ? { label: strings.recommended2, variant: 'BlueBase', ink: 'WhiteBase' }
                  : undefined
              }
            />
          );
        })}
      </TileGrid>
    </View>
  );
}

/** Changes the length while a time is being chosen. */
export function DurationListInTheFly({ durations, chosen, onChoose }: DurationListProps) {
  return (
    <Row
      accessibilityRole="radiogroup"
      aria-label={strings.appointmentDuration2}
      borderVariant="Gray03"
      style={styles.switch}
    >
      {inOrder(durations).map((duration) => {
        const isChosen = isSame(chosen, duration);
        return (
          <Touchable
            key={duration._id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            aria-label={textOf(duration)}
            activeOpacity={0.7}
            style={styles.target}
            onPress={() => {
              if (!isChosen) onChoose(duration);
            }}
          >
            <Row
              variant={isChosen ? 'Blue03' : 'WhiteBase'}
              borderVariant={isChosen ? 'Blue01' : 'Gray03'}
              style={styles.pill}
            >
              <AppText look="note" strong={isChosen} variant={isChosen ? 'BlueBase' : 'GrayBase'}>
                {textOf(duration)}
              </AppText>
            </Row>
          </Touchable>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  block: { gap: down.apart },
  switch: {
    flexWrap: 'wrap',
    gap: across.close,
    borderTopWidth: 1,
    marginTop: down.close,
    marginHorizontal: across.edge,
    paddingTop: down.edge,
  },
  target: { borderRadius: corner.round },
  pill: {
    minHeight: Math.max(height(40), TOUCH - 4),
    borderWidth: 1,
    borderRadius: corner.round,
    paddingHorizontal: across.near,
    alignItems: 'center',
  },
});
