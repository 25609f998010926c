import { StyleSheet } from 'react-native';
import { FadeInDown } from 'react-native-reanimated';
import { FamilyMembersModal } from '@/business/family/FamilyMembersModal';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { relationOf } from '../family-member';
import { usePaymentContext } from '../payment-context';

/** The patient, who has no id here, or a family member. */
type Person = { _id: string; name: string; relation: string };

/** For whom the session is. */
export function FamilyMembersSection() {
  const { familyMembersData, event, course, isHalvioPlus, isZiridu, isInsured, loading } =
    usePaymentContext();
  const name = useAppSelector(({ auth }) => auth.user?.user.name ?? '');
  const family = useSheet();
  const hasFamily = familyMembersData.length > 0 || family.visible;
  if (!hasFamily || event || course || isHalvioPlus || isZiridu || isInsured) return null;
  const people: Person[] = [
    { _id: '', name, relation: strings.you2 },
    ...familyMembersData.map((member) => ({
      _id: member._id,
      name: member.name,
      relation: relationOf(member),
    })),
  ];
  return (
    <AnimatedVariantView entering={FadeInDown} borderVariant="Gray03" style={styles.section}>
      <Row alignItems="center" justifyContent="space-between" style={styles.title}>
        <AppText accessibilityRole="header" look="text" strong>
          {strings.selectProfile}
        </AppText>
        <Touchable
          activeOpacity={0.7}
          disabled={loading}
          aria-label={`${strings.Edit}: ${strings.FamilyMembers}`}
          onPress={() => family.open()}
        >
          <AppText look="note" strong variant="BlueBase">
            {strings.Edit}
          </AppText>
        </Touchable>
      </Row>
      <FamilyMembersModal state={family} />
      <AnimatedVariantView {...hiddenFromRecordings} role="radiogroup" aria-label={strings.selectProfile}>
        <SidewaysRow contentContainerStyle={styles.people}>
          {people.map((item, index) => (
            <FamilyMember key={item._id} item={item} index={index} />
          ))}
        </SidewaysRow>
      </AnimatedVariantView>
    </AnimatedVariantView>
  );
}

/** `index` is the place in the row: the first one is the patient. */
export function FamilyMember({ item }: { item: Person; index: number }) {
  const { familyMember, setFamilyMember, loading } = usePaymentContext();
  const { BlueBase, Gray02 } = useColors();
  const isChosen = familyMember === item._id;
  const variant = isChosen ? 'WhiteBase' : 'Black02';
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.7}
      onPress={() => {
        if (!loading) setFamilyMember(isChosen ? '' : item._id);
      }}
    >
      <AnimatedColorView state={isChosen} colorRange={[Gray02, BlueBase]} style={styles.chip}>
        {/* Two texts: each runs as its own letters do, and the relation follows the name in either language. */}
        <Row alignItems="center" style={styles.person}>
          <AppText look="note" strong variant={variant}>
            {item.name}
          </AppText>
          {item.relation ? (
            <AppText look="note" strong variant={variant}>
              {`(${item.relation})`}
            </AppText>
          ) : null}
        </Row>
      </AnimatedColorView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { borderTopWidth: 1, paddingTop: down.edge },
  title: { marginHorizontal: across.edge, marginBottom: down.close },
  people: { gap: across.close, paddingHorizontal: across.edge },
  chip: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    borderRadius: corner.round,
  },
  person: { gap: across.tight },
});
