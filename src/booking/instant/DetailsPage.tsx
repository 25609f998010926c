import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down, tall, TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { type AppSettings } from '@/server/account';
import { localText } from '@/server/app-types';
import { useSubcategories } from '@/server/consultants';
import { ChoiceTile } from '@/shared/calendar/ChoiceTile';
import { DontWait } from '@/shared/sessions/DontWait';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { informationIcon } from '@/ui-kit/icons/marks';
import { femaleSvg, maleSvg } from '@/ui-kit/icons/people';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type InstantChoices, isGeneral } from './instant-service';

interface DetailsPageProps {
  choices: InstantChoices;
  onChange: (changes: Partial<InstantChoices>) => void;
  settings: AppSettings | undefined;
}

/** What helps to find the right consultant. All of it can be left out. */
export function DetailsPage({ choices, onChange, settings }: DetailsPageProps) {
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  const room = { paddingBottom: down.edge + ongoingAppointmentHeight };
  return (
    <AppKeyboardAvoiding scrollViewProps={{ contentContainerStyle: [styles.contents, room] }}>
      <GenderSection gender={choices.gender} setGender={(gender) => onChange({ gender })} />
      <SubcategoriesSection
        // Each of the two lists begins folded.
        key={String(isGeneral(choices.selectedCard?.tag))}
        isGeneralSymptom={isGeneral(choices.selectedCard?.tag)}
        chosen={choices.feelings}
        onChange={(feelings) => onChange({ feelings })}
      />
      <WritingField
        label={strings.instantDetails}
        placeholder={strings.instantDetailsHint}
        value={choices.detailsText}
        onChangeText={(detailsText) => onChange({ detailsText })}
        containerStyle={styles.field}
        inputStyle={styles.note}
      />
      <InstantConsultNote settings={settings} />
    </AppKeyboardAvoiding>
  );
}

interface GenderSectionProps {
  gender: string | undefined;
  setGender: (gender: string | undefined) => void;
}

function GenderSection({ gender, setGender }: GenderSectionProps) {
  const tile = (value: string, label: string, icon?: string) => (
    <View style={styles.gender}>
      <ChoiceTile
        label={label}
        isChosen={gender === value}
        onPress={() => setGender(gender === value ? undefined : value)}
        icon={
          icon ? (color) => <AppIcon icon={icon} size={20} variant={color} variantType="stroke" /> : undefined
        }
      />
    </View>
  );
  return (
    <Section title={strings.consultantGender}>
      <Row accessibilityRole="radiogroup" aria-label={strings.consultantGender} style={styles.genders}>
        {tile('male', strings.male, maleSvg)}
        {tile('female', strings.female, femaleSvg)}
        {tile('', strings.both)}
      </Row>
    </Section>
  );
}

/** Shown before the patient asks for more. */
const FIRST = 10;
const MOST = 3;

interface SubcategoriesSectionProps {
  isGeneralSymptom: boolean;
  chosen: InstantChoices['feelings'];
  onChange: (chosen: InstantChoices['feelings']) => void;
}

function SubcategoriesSection({ isGeneralSymptom, chosen, onChange }: SubcategoriesSectionProps) {
  const { data, isLoading, isError, isPaused } = useSubcategories(undefined, isGeneralSymptom);
  const [showsAll, setShowsAll] = useState(false);
  // A session can be booked without.
  if (!data && (isError || isPaused)) return null;
  const shown = showsAll ? data : data?.slice(0, FIRST);
  const press = (id: string, name: string) => {
    const others = chosen.filter((feeling) => feeling.id !== id);
    if (others.length < chosen.length) onChange(others);
    else if (chosen.length < MOST) onChange([...chosen, { id, name }]);
  };
  return (
    <Section
      title={strings.whatAreYouFeeling}
      hint={strings.chooseThreeOptions}
      beside={isLoading ? <AppSpinner size={20} /> : null}
    >
      <Row {...hiddenFromRecordings} style={styles.chips}>
        {shown?.map(({ _id, name }) => {
          const isChosen = chosen.some(({ id }) => id === _id);
          const isFull = chosen.length === MOST && !isChosen;
          const label = localText(name);
          return (
            <Touchable
              key={_id}
              accessibilityRole="checkbox"
              aria-checked={isChosen}
              aria-disabled={isFull}
              activeOpacity={isFull ? 1 : 0.7}
              hitSlop={(TOUCH - tall.chip) / 2}
              onPress={() => press(_id, label)}
            >
              <Row
                alignItems="center"
                variant={isChosen ? 'Blue03' : 'Gray02'}
                borderVariant={isChosen ? 'Blue01' : 'Gray03'}
                style={styles.chip}
              >
                <AppText look="text" strong={isChosen} variant={isChosen ? 'BlueBase' : 'GrayBase'}>
                  {label}
                </AppText>
              </Row>
            </Touchable>
          );
        })}
      </Row>
      {data && data.length > FIRST ? (
        <Touchable onPress={() => setShowsAll(!showsAll)} hitSlop={down.near} style={styles.more}>
          <AppText look="note" variant="BlueBase" style={styles.underlined}>
            {showsAll ? strings.showLess : strings.showMore3}
          </AppText>
        </Touchable>
      ) : null}
    </Section>
  );
}

function InstantConsultNote({ settings }: Pick<DetailsPageProps, 'settings'>) {
  return (
    <Row variant="Gray03" alignItems="center" style={styles.info}>
      <AppIcon icon={informationIcon} size={16} variant="GrayBase" variantType="stroke" />
      <View style={styles.infoText}>
        <AppText look="note">
          {strings.formatString(strings.instantConsultNote, {
            val: settings?.instantCancelGracePeriodInMin || 60,
          })}
        </AppText>
        <DontWait />
      </View>
    </Row>
  );
}

interface SectionProps {
  title: string;
  hint?: string;
  beside?: ReactNode;
  children: ReactNode;
}

const Section = ({ title, hint, beside, children }: SectionProps) => (
  <View style={styles.section}>
    <Row alignItems="center" style={styles.title}>
      <AppText accessibilityRole="header" look="text" strong>
        {title}
      </AppText>
      {beside}
    </Row>
    {hint ? (
      <AppText look="tiny" variant="GrayBase">
        {hint}
      </AppText>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  contents: { padding: across.edge, gap: down.apart },
  section: { gap: down.near },
  title: { gap: across.close },
  genders: { gap: across.close },
  gender: { flex: 1 },
  chips: { flexWrap: 'wrap', gap: across.near },
  chip: {
    minHeight: tall.chip,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
    borderWidth: 1,
  },
  more: { alignSelf: 'center' },
  underlined: { textDecorationLine: 'underline' },
  field: { marginBottom: 0 },
  note: { minHeight: height(148), fontSize: 13 },
  info: { gap: across.close, padding: across.near, borderRadius: corner.box },
  infoText: { flex: 1, gap: down.close },
});
