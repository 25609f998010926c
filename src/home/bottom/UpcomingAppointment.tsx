import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, SlideInDown, useReducedMotion } from 'react-native-reanimated';
import { calendarDateIcon, chatIconSVG, durationIcon } from '@/appointments/card/icons';
import { uniqueIdIcon } from '@/appointments/details/icons';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { useNow } from '@/foundation/clock';
import { across, corner, down, lift, TOUCH } from '@/foundation/look';
import { phoneWidth, width } from '@/foundation/sizing';
import { useInstantImagesSelector } from '@/foundation/store/slices/instant-images';
import { strings } from '@/foundation/strings';
import { sessionLength } from '@/foundation/text';
import { offersChat, type SessionRecord } from '@/server/appointments';
import { pictureAddress } from '@/server/consultants';
import { Arrow } from '@/shared/FoldingBanner';
import { InstanceRenderImages } from '@/shared/matching/InstanceRenderImages';
import { InstanceSvg } from '@/shared/matching/InstanceSvg';
import { openSession, openSessionChat } from '@/shared/sessions/open';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { writtenPage } from '@/ui-kit/icons/shapes';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { dayOfSession, sessionTitle, startOfSession, subtitleOf } from './session-words';

const detailsIcon = outline(writtenPage);

const hasChat = (appointment: SessionRecord) => Boolean(appointment.consultant) && offersChat(appointment);

/**
 * Opens the chat of the session. Without a consultant or the insurer's approval, and when it takes place in
 * person, it opens the page instead.
 */
function open(appointment: SessionRecord) {
  if (hasChat(appointment)) return void openSessionChat(appointment);
  report(appointmentEvents.detailsOpened, appointment);
  openSession(appointment);
}

/** The session that comes next. A tap leads to its chat, the arrow shows more about it. */
export function UpcomingAppointment({ appointment }: { appointment: SessionRecord }) {
  const [isOpen, setIsOpen] = useState(false);
  const still = useReducedMotion();
  return (
    <Animated.View entering={still ? undefined : SlideInDown.duration(550)}>
      <VariantView variant="WhiteBase" style={styles.frame}>
        <View {...hiddenFromRecordings} style={styles.contents}>
          <Row alignItems="center" style={styles.row}>
            <Touchable activeOpacity={0.7} onPress={() => open(appointment)} style={styles.press}>
              <Summary appointment={appointment} />
            </Touchable>
            <Touchable
              aria-expanded={isOpen}
              aria-label={strings.cardDetails}
              onPress={() => setIsOpen(!isOpen)}
              style={styles.arrow}
            >
              <Arrow isOpen={isOpen} />
            </Touchable>
          </Row>
          {isOpen ? <SessionFacts appointment={appointment} /> : null}
        </View>
      </VariantView>
    </Animated.View>
  );
}

function Summary({ appointment }: { appointment: SessionRecord }) {
  const start = startOfSession(appointment, useNow());
  return (
    <Row alignItems="center" style={styles.summary}>
      <Picture appointment={appointment} />
      <View style={styles.texts}>
        <AppText look="body" strong numberOfLines={2}>
          {sessionTitle(appointment)}
        </AppText>
        <AppText look="note" variant="GrayBase">
          {subtitleOf(appointment)}
        </AppText>
      </View>
      {start ? (
        <VariantView variant="Gray02" style={styles.start}>
          {start.day ? (
            <AppText look="tiny" variant="GrayBase" textAlign="center">
              {start.day}
            </AppText>
          ) : null}
          <AppText look="note" strong textAlign="center">
            {start.time}
          </AppText>
        </VariantView>
      ) : null}
      <VariantView variant="BlueBase" style={styles.way}>
        <AppIcon
          icon={hasChat(appointment) ? chatIconSVG : detailsIcon}
          size={16}
          variant="white"
          variantType="stroke"
        />
      </VariantView>
    </Row>
  );
}

/** The consultant, or those who are online as long as none of them has taken an instant session. */
function Picture({ appointment: { consultant, type } }: { appointment: SessionRecord }) {
  const { images } = useInstantImagesSelector();
  if (consultant?.profile_image) {
    return (
      <ImageWithBlurhash
        imageUri={pictureAddress(consultant.profile_image)}
        blurhash={consultant.profile_image_hash}
        imageStyle={styles.picture}
      />
    );
  }
  if (consultant || type !== 'instant') return null;
  return (
    <View style={styles.matching}>
      <InstanceSvg showContent size={48} strokeWidth={2} />
      <InstanceRenderImages images={images} size={38} />
    </View>
  );
}

const PICTURE = width(48);

/** What the folded card has no room for. */
function SessionFacts({ appointment }: { appointment: SessionRecord }) {
  const { uniqueID, duration, type } = appointment;
  const facts = [
    { icon: uniqueIdIcon, label: strings.appointmentId, value: uniqueID },
    { icon: durationIcon, label: strings.appointmentDuration2, value: sessionLength(duration) },
    { icon: calendarDateIcon, label: strings.date, value: type !== 'instant' && dayOfSession(appointment) },
  ];
  return (
    <Animated.View entering={FadeInDown}>
      <Row borderVariant="Gray03" style={styles.facts}>
        {facts.map(({ icon, label, value }) => (
          <View key={label} style={styles.fact}>
            {value ? (
              <>
                <Row alignItems="center" style={styles.label}>
                  <AppIcon icon={icon} size={20} />
                  <AppText look="note" variant="GrayBase" style={styles.word}>
                    {label}
                  </AppText>
                </Row>
                <AppText look="text" strong>
                  {value}
                </AppText>
              </>
            ) : null}
          </View>
        ))}
      </Row>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet, ...lift.menu },
  contents: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
  row: { gap: across.close },
  press: { flex: 1 },
  summary: { gap: across.close },
  texts: { flex: 1, gap: down.tight },
  picture: { width: PICTURE, height: PICTURE, borderRadius: width(24) },
  matching: { width: PICTURE, height: PICTURE, alignItems: 'center', justifyContent: 'center' },
  start: { borderRadius: corner.box, paddingHorizontal: across.close, paddingVertical: down.tight },
  way: {
    width: width(32),
    height: width(32),
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrow: { minWidth: TOUCH, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
  facts: { borderTopWidth: 1, marginTop: down.near, paddingTop: down.edge, gap: across.near },
  // A label can need two lines; the values stay side by side.
  fact: { flex: 1, gap: down.tight, justifyContent: 'space-between' },
  label: { gap: across.tight },
  word: { flexShrink: 1 },
});
