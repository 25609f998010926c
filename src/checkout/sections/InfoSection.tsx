import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { capital, sessionLength } from '@/foundation/text';
import { addressOfFace, ConsultantFaces, type Face } from '@/shared/ConsultantFaces';
import {
  vidoeIcon,
  ziriduPayment,
  counselingTypeIcon,
  dateIcon,
  doctorsIcon,
  durationIcon,
  milestonesIcon,
  sessionsCountIcon,
  therapistsIcon,
  timeIcon,
} from '@/shared/payment-marks/icons';
import { recognise, type Bought, type ChosenSlot } from '@/shared/purchase';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { circle, gray, outline } from '@/ui-kit/icons/draw';
import { crown } from '@/ui-kit/icons/shapes';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { personOf } from '../family-member';
import { usePaymentContext } from '../payment-context';
import { SectionBox } from './SectionBox';
import { TestsDetailsModal } from './TestsDetailsModal';

/** What the patient is paying for. */
export function InfoSection() {
  const { purchase, familyMember, familyMembersData } = usePaymentContext();
  const sheet = useSheet();
  const rtl = useRtl();
  const bought = recognise(purchase);
  const summary = summaryOf(bought);
  const person = personOf(familyMember, familyMembersData);
  const forWhom: Fact = { icon: familyIcon, text: person && strings.paidFor(person), isPrivate: true };
  const facts = [forWhom, ...(summary.facts ?? [])].filter(({ text }) => text);
  const isLaboratory = bought.kind === 'laboratory';
  const head = (
    <Row alignItems="center" style={styles.head}>
      {summary.pictures ? (
        <ConsultantsImages consultants={summary.pictures} />
      ) : isLaboratory ? (
        <AppIcon icon={ziriduPayment} size={48} />
      ) : (
        <Mark icon={bought.kind === 'halvioPlus' ? plusMark : vidoeIcon} />
      )}
      <Words {...summary} />
      {isLaboratory ? <AppIcon icon={rtl ? arrowLeft : arrowRight} size={20} /> : null}
    </Row>
  );
  return (
    <SectionBox title={strings.yourPurchase}>
      {isLaboratory ? (
        <>
          <Touchable activeOpacity={0.7} onPress={() => sheet.open()}>
            {head}
          </Touchable>
          <TestsDetailsModal {...sheet} ziriduData={bought.ziriduData} />
        </>
      ) : (
        head
      )}
      {facts.length ? (
        <VariantView borderVariant="Gray03" style={styles.ruled}>
          <Row style={styles.facts}>
            {facts.map(({ icon, text, isPrivate }) => (
              <Row key={icon} alignItems="center" style={styles.fact}>
                <AppIcon icon={icon} size={20} />
                <AppText {...(isPrivate && hiddenFromRecordings)} look="text" style={styles.factText}>
                  {text}
                </AppText>
              </Row>
            ))}
          </Row>
        </VariantView>
      ) : null}
    </SectionBox>
  );
}

const Words = ({ title, note }: Summary) => (
  <View style={styles.words}>
    <AppText look="text" strong numberOfLines={2}>
      {title}
    </AppText>
    {note ? (
      <AppText look="note" variant="GrayBase" numberOfLines={2}>
        {note}
      </AppText>
    ) : null}
  </View>
);

/** For purchases without a consultant's picture. */
const Mark = ({ icon }: { icon: string }) => (
  <VariantView variant="Blue03" style={styles.mark}>
    <AppIcon icon={icon} variant="BlueBase" variantType="stroke" />
  </VariantView>
);

const plusMark = outline(crown);
const MARK = width(48);

/** Two people. The specialist's mark, with one, may stand beside it. */
const familyIcon = outline(
  `${circle(9.25, 7.25, 3.75)}M2.75 20.5a6.5 6.5 0 0 1 13 0M15.5 3.75a3.75 3.75 0 0 1 0 7M18 14.75a6.5 6.5 0 0 1 3.25 5.75`,
  { color: gray },
);

type Fact = { icon: string; text: string | undefined; isPrivate?: boolean };

type Summary = { title: string; note?: string; pictures?: Face[]; facts?: Fact[] };

const timesOf = ({ dateLabel, from }: ChosenSlot): Fact[] => [
  { icon: dateIcon, text: dateLabel },
  { icon: timeIcon, text: from },
];

const lengthOf = (minutes?: number): Fact => ({ icon: durationIcon, text: sessionLength(minutes) });

const faceOf = (consultant: { profileImage?: string; profileImageHash?: string }): Face[] => [
  { profile_image: consultant.profileImage, profile_image_hash: consultant.profileImageHash },
];

function hostedBy(hosts: (Face & { name?: string })[]) {
  const names = hosts.flatMap(({ name }) => name || []);
  return {
    note: names.length
      ? strings.hostedBy(names.join(strings.getLanguage() === 'ar' ? '، ' : ', '))
      : undefined,
    pictures: hosts.slice(0, 3),
  };
}

/** What is bought, in the few words by which the patient knows it again. */
function summaryOf(bought: Bought): Summary {
  switch (bought.kind) {
    case 'scheduled': {
      const { consultant, slot, duration, selectedPackage } = bought;
      return {
        title: consultant.name ?? '',
        note: capital(consultant.typeIdName ?? ''),
        pictures: faceOf(consultant),
        facts: [
          ...timesOf(slot),
          lengthOf(duration?.duration),
          { icon: sessionsCountIcon, text: selectedPackage?.countLabel },
        ],
      };
    }
    case 'program': {
      const { program, consultant, slot } = bought;
      return {
        title: program.name,
        note: consultant.name ? strings.hostedBy(consultant.name) : undefined,
        pictures: faceOf(consultant),
        facts: [
          ...timesOf(slot),
          lengthOf(program.duration),
          { icon: milestonesIcon, text: program.mileStonesLabel },
        ],
      };
    }
    case 'instant': {
      const { duration, consultantType, counselingType, tag } = bought;
      // Among the kinds of specialist a physician would pass for a family counsellor.
      if (tag === 'generalPhysician') {
        return {
          title: strings.instantAppointment,
          facts: [lengthOf(duration), { icon: doctorsIcon, text: strings.generalPhysician }],
        };
      }
      const isDoctor = consultantType === 'doctor';
      const isPsychological = counselingType === 'Psychological';
      return {
        title: strings.instantAppointment,
        facts: [
          lengthOf(duration),
          {
            icon: isDoctor ? doctorsIcon : therapistsIcon,
            text: consultantType && (isDoctor ? strings.aDoctor : strings.specailist),
          },
          {
            icon: counselingTypeIcon,
            text: counselingType && (isPsychological ? strings.psychologicalSession : strings.familySession),
          },
        ],
      };
    }
    case 'insuranceInstant':
      return { title: strings.instantAppointment };
    case 'insuranceFollowUp':
      return {
        title: strings.AppointmentFollowUp,
        note: bought.consultant?.name ? strings.hostedBy(bought.consultant.name) : undefined,
        pictures: bought.consultant && faceOf(bought.consultant),
        facts: [...timesOf(bought.slot), lengthOf(bought.duration)],
      };
    case 'event':
    case 'supportGroup': {
      const { title, consultants, dateLabel } = bought.event;
      return { title, ...hostedBy(consultants), facts: [{ icon: dateIcon, text: dateLabel }] };
    }
    case 'course': {
      const { title, consultants, videoCounts } = bought.course;
      const videos = videoCounts ? `${strings.courseVideosCount}: ${videoCounts}` : undefined;
      return { title, ...hostedBy(consultants), facts: [{ icon: vidoeIcon, text: videos }] };
    }
    case 'laboratory': {
      const { package: bundle, tests = [] } = bought.ziriduData;
      return { title: strings.RecordedTests, note: bundle?.name || strings.testCount(tests.length) };
    }
    case 'halvioPlus':
      return { title: strings.halvioPlusSubscription };
  }
}

function ConsultantsImages({ consultants }: { consultants: Face[] }) {
  if (!addressOfFace(consultants[0])) return null;
  return (
    <View style={styles.ring}>
      <ConsultantFaces consultants={consultants} />
    </View>
  );
}

const SIDE = width(48);

const styles = StyleSheet.create({
  head: { gap: across.near, paddingVertical: down.near },
  words: { flex: 1, gap: down.tight },
  mark: { width: MARK, height: MARK, borderRadius: MARK / 2, alignItems: 'center', justifyContent: 'center' },
  ruled: { borderTopWidth: 1 },
  facts: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.close, paddingVertical: down.near },
  fact: { gap: across.close, maxWidth: '100%' },
  factText: { flexShrink: 1 },
  ring: { width: SIDE, height: SIDE, padding: 1, borderRadius: SIDE / 2, backgroundColor: 'white' },
});
