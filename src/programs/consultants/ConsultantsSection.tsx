/*
 * Shows the consultants on a program's page, in one of two forms that programSubscriptionId
 * decides. Without a subscription it is a strip of cards, each of which opens a profile, with a
 * link to the full list. With one it is the patient's own consultant, and a press leads to a
 * session. Queries and the handler for sessions come from the program details context. The cards
 * hold no error state: they hand a text to the section, which shows it in a single window.
 */
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type ConsultantProfile } from '@/server/consultants';
import { type ProgramDetails } from '@/server/programs';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { PageSection } from '@/shared/title-page/PageSection';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { writtenBubble } from '@/ui-kit/icons/shapes';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useProgramDetailsContext } from '../contexts';
import { ConsultantFace } from './ConsultantFace';
import { hasAvailableSeats, type ShownConsultant } from './shown-consultant';

/** On the page of a program: who leads it, or with whom the patient takes it. */
export function ConsultantsSection() {
  const details = useProgramDetailsContext();
  const program = details.programQuery.data;
  // An error hides the whole section, whereas a query still loading shows the title with a spinner
  // below it.
  const { isError, isIdle } = details.programConsultantsQuery;
  // Checked first, so a patient with a subscription never sees the strip, not even while their own
  // consultant is loading. Nothing is shown until then.
  if (details.programSubscriptionId) {
    const consultant = details.programConsultantQuery.data;
    return consultant ? <ConsultantSectionComponent consultant={consultant} /> : null;
  }
  // A free session has consultants of its own, and the query stays idle.
  return program && !isError && !isIdle ? <ProgramConsultantsSection program={program} /> : null;
}

/** Who leads a program that the patient may join. */
function ProgramConsultantsSection({ program }: { program: ProgramDetails }) {
  // Undefined until the first answer, which gives the spinner. An empty array counts as an answer
  // and gives an empty strip.
  const { data } = useProgramDetailsContext().programConsultantsQuery;
  const recommended = useRecommended();
  // One window serves all cards. The text given to open is what it shows.
  const problem = useSheet<string>();
  const { _id: programId, duration: programDuration } = program;
  // The recommendation goes along because the patient may choose from the full list instead of the
  // strip. ProgramConsultantsScreen spreads the parameters that it doesn't take out into the
  // profile it opens, so the plan and the family member arrive there as they do from a card.
  const seeAll = () =>
    navigate('program-consultants', {
      programId,
      programDuration,
      program,
      pushFromProgram: true,
      ...recommended,
    });
  return (
    <PageSection
      title={strings.consultants}
      link={
        <Touchable onPress={seeAll} activeOpacity={0.7} hitSlop={16}>
          <AppText look="note" strong variant="BlueBase">
            {strings.seeAll2}
          </AppText>
        </Touchable>
      }
    >
      {data ? (
        <View style={styles.wide}>
          <SidewaysRow contentContainerStyle={styles.strip}>
            {data.map((entry) => (
              <ConsultantItem
                key={entry._id}
                consultant={entry.consultant}
                program={program}
                hasAvailableSeats={hasAvailableSeats(entry)}
                onProblem={problem.open}
              />
            ))}
          </SidewaysRow>
        </View>
      ) : (
        <AppSpinner />
      )}
      <ErrorWindow state={problem} />
    </PageSection>
  );
}

/** What was recommended and for whom. It holds whichever consultant the patient takes the program with. */
function useRecommended() {
  // Only these two are picked, since the result is spread into the parameters of other screens,
  // where the rest of this route doesn't belong.
  const { programTreatmentPlanId, familyMember } = useRouteParams<'program-details'>();
  return { programTreatmentPlanId, familyMember };
}

interface ConsultantItemProps {
  consultant: ShownConsultant;
  program: ProgramDetails;
  /**
   * Worked out by the section, because the check needs the whole entry and the card gets only the
   * consultant in it.
   */
  hasAvailableSeats: boolean;
  onProblem: (text: string) => void;
}

/**
 * The seats stay in props, since a variable named hasAvailableSeats would hide the imported
 * function of that name.
 */
function ConsultantItem({ consultant, program, onProblem, ...props }: ConsultantItemProps) {
  const { open, isOpening } = useOpenProfile({
    consultantId: consultant._id,
    fromProgram: consultant,
    programDuration: program.duration,
    program,
    pushFromProgram: true,
    ...useRecommended(),
    // Turns a failure to open the profile into a text for the section's window.
    setShowErrorModal: () => onProblem(strings.errorWhenLoadingConsultant),
  });
  // A card without free seats can still be pressed, and then explains itself in place of opening
  // the profile. Nothing waits for the promise of open; isOpening marks the card as busy
  // meanwhile.
  const press = () => {
    if (props.hasAvailableSeats) void open();
    else onProblem(strings.noSeatsAvailableForConsultant);
  };
  return (
    <Touchable onPress={press} activeOpacity={0.7} aria-busy={isOpening}>
      <Row alignItems="center" borderVariant="Gray03" style={styles.item}>
        <ConsultantFace consultant={consultant} size={60} />
        <View style={styles.names}>
          <AppText look="text" strong numberOfLines={2}>
            {consultant.name}
          </AppText>
          <AppText look="note" variant="Black02">
            {capital(consultant.typeName)}
          </AppText>
        </View>
      </Row>
    </Touchable>
  );
}

const chatIcon = outline(writtenBubble);

/** With whom the patient takes the program. It leads to the session that comes next, or was the last one. */
function ConsultantSectionComponent({ consultant }: { consultant: ConsultantProfile }) {
  const { programSubscriptionQuery, onMileStonePress, openingId } = useProgramDetailsContext();
  // Joins the sessions of all stages into one list, in the order of the stages. Before the
  // subscription has loaded, the list is empty, session is undefined and a press does nothing.
  const sessions = (programSubscriptionQuery.data?.mileStone ?? []).flatMap((stage) => stage.appointments);
  // The first session that isn't completed wins, and only when there is none does the last
  // completed one count. With done, done, open, open it is the third; with done, done, done it is
  // also the third, this time found from the end.
  const session =
    sessions.find(({ completed }) => !completed) ?? sessions.findLast(({ completed }) => completed);
  // The session is asked for first. Without that, a missing session would have an undefined id,
  // which equals an openingId that is undefined, and the spinner would turn for nothing.
  const isOpening = Boolean(session && session.appointmentId === openingId);
  return (
    <PageSection title={strings.theConsultant}>
      <Touchable
        activeOpacity={0.7}
        aria-busy={isOpening}
        onPress={() => {
          if (session) onMileStonePress({ kind: 'appointment', appointmentId: session.appointmentId });
        }}
      >
        <Row
          alignItems="center"
          justifyContent="space-between"
          borderVariant="Gray03"
          style={[styles.item, styles.own]}
        >
          <ConsultantFace consultant={consultant} size={40} />
          <View style={[styles.names, styles.flexible]}>
            <AppText look="text" strong numberOfLines={2}>
              {localText(consultant.nameV2)}
            </AppText>
            <AppText look="note" variant="Black02">
              {capital(consultant.typeIdName)}
            </AppText>
          </View>
          <Row variant="darkBackgroundColor" alignItems="center" justifyContent="center" style={styles.chat}>
            {isOpening ? (
              <AppSpinner size={24} variant="WhiteBase" />
            ) : (
              <>
                <AppText look="text" strong variant="WhiteBase">
                  {strings.chatNow2}
                </AppText>
                <AppIcon icon={chatIcon} size={24} variant="WhiteBase" variantType="stroke" />
              </>
            )}
          </Row>
        </Row>
      </Touchable>
    </PageSection>
  );
}

/**
 * What wide takes away at each side, strip puts back as padding within the scrolling part, so the
 * first card lines up with the title at rest. In the same way own must follow item in the style
 * array, because it replaces the maximum width of 300 with the full width.
 */
const styles = StyleSheet.create({
  // The cards scroll out at the edges of the window. The focused one has a line around it, which needs room.
  wide: { marginHorizontal: -across.edge, marginVertical: -down.tight },
  strip: { paddingHorizontal: across.edge, paddingVertical: down.tight, gap: across.edge },
  item: {
    minWidth: width(196),
    maxWidth: width(300),
    gap: across.near,
    padding: across.near,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  own: { maxWidth: '100%' },
  names: { flexShrink: 1, gap: down.tight },
  flexible: { flex: 1 },
  chat: {
    minWidth: width(140),
    height: height(48),
    gap: across.close,
    paddingHorizontal: across.near,
    borderRadius: corner.box,
  },
});
