import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown, useReducedMotion } from 'react-native-reanimated';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useLiveWindow } from '@/platform/window';
import { localText } from '@/server/app-types';
import { type EventRecord } from '@/server/events';
import { ActivityStrip } from '@/shared/ActivityStrip';
import { ConsultantFaces } from '@/shared/ConsultantFaces';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, gray, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

const membersIcon = outline(
  `${circle(12, 8, 3.25)}M5.75 19.25a6.25 5.75 0 0 1 12.5 0M5.25 11a2.5 2.5 0 1 1 .9-4.85M1.75 17.25a4.6 4.6 0 0 1 2.5-3.9M18.75 11a2.5 2.5 0 1 0-.9-4.85M22.25 17.25a4.6 4.6 0 0 0-2.5-3.9`,
  { color: gray },
);

/** The patient's support group that meets right now, at the lower edge of the home. */
export function OngoingSupportGroup({ event }: { event: EventRecord }) {
  const still = useReducedMotion();
  const { width: windowWidth } = useLiveWindow();
  const hosts = event.consultants.flatMap(({ nameV2, name }) => localText(nameV2) || name || []);
  return (
    <Animated.View entering={still ? undefined : SlideInDown.duration(550)}>
      <VariantView variant="WhiteBase" borderVariant="Gray01" style={styles.card}>
        <Row alignItems="center" style={styles.row}>
          <Hosts event={event} />
          <View style={styles.texts}>
            <AppText look="body" strong numberOfLines={2}>
              {localText(event.titleV2)}
            </AppText>
            <Row alignItems="center" style={styles.facts}>
              {hosts.length ? (
                <AppText look="note" variant="Black02" numberOfLines={1} style={styles.hosts}>
                  {hosts.join(' • ')}
                </AppText>
              ) : null}
              <AppText look="note" variant="Black02">
                •
              </AppText>
              <Row
                alignItems="center"
                role="img"
                aria-label={strings.formatString(strings.members, { val: event.subscribedPatientsCount })}
                style={styles.members}
              >
                <AppIcon icon={membersIcon} size={16} />
                <AppText look="note" strong variant="Black02">
                  {event.subscribedPatientsCount}
                </AppText>
              </Row>
            </Row>
          </View>
          <Touchable
            activeOpacity={0.7}
            hitSlop={(TOUCH - BUTTON) / 2}
            onPress={() => navigate('mettingdetails', { eventId: event._id })}
          >
            <VariantView variant="BlueBase" style={styles.button}>
              <AppText look="text" size={14} variant="WhiteBase">
                {strings.joinNow}
              </AppText>
            </VariantView>
          </Touchable>
        </Row>
      </VariantView>
      <ActivityStrip length={windowWidth} part={0.3} shrinksTo={0.5} duration={1000} />
    </Animated.View>
  );
}

const Hosts = ({ event }: { event: EventRecord }) => (
  <View style={styles.picture}>
    <VariantView borderVariant="RedBase" variant="WhiteBase" style={styles.ring}>
      <VariantView variant="BlueBase" style={styles.disc}>
        <ConsultantFaces consultants={event.consultants} gap={1.5} />
      </VariantView>
    </VariantView>
    <View style={styles.tag}>
      <VariantView variant="RedBase" style={styles.live}>
        <AppText look="badge" size={10} variant="WhiteBase">
          {strings.live}
        </AppText>
      </VariantView>
    </View>
  </View>
);

const PICTURE = width(48);
const BUTTON = height(35);

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    padding: across.edge,
  },
  row: { ...phoneWidth, gap: across.close },
  texts: { flex: 1, gap: down.tight },
  facts: { gap: 6 },
  hosts: { flexShrink: 1 },
  members: { gap: 4 },
  button: {
    minHeight: BUTTON,
    borderRadius: corner.round,
    paddingHorizontal: across.near,
    justifyContent: 'center',
  },
  picture: { width: PICTURE, height: PICTURE },
  ring: { flex: 1, borderWidth: 2, borderRadius: PICTURE / 2, padding: 1 },
  disc: { flex: 1, borderRadius: PICTURE / 2, overflow: 'hidden' },
  tag: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  live: { paddingHorizontal: 5, borderWidth: 1, borderColor: 'white', borderRadius: 2 },
});
