/*
 * Shows a card with the number of unused family codes, and opens a sheet that lists the codes for
 * copying. The card and the sheet draw on the same query result, so a refetch updates the count
 * and both groups together. The sheet splits the codes into free and used ones, and each code then
 * decides by its own used flag whether it can be copied. Without codes there is neither card nor
 * sheet.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { usePatient } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { useAskAgain } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { CardPlace } from '@/home/rows/CardPlace';
import { type FamilyCodeRecord, useFamilyCodes } from '@/server/business';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { copyIcon } from '@/ui-kit/icons/rows';
import { useCopying } from '@/ui-kit/rows/CopyButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

const isFree = ({ used }: FamilyCodeRecord) => !used;

/** Tells employees of the codes that their company has given them for the family. */
export default function FamilyCodes() {
  const patient = usePatient();
  // Before a patient is known, both ids are undefined.
  const family = useFamilyCodes({ companyId: patient?.company, patientId: patient?.id });
  useAskAgain(family);
  const rtl = useRtl();
  const sheet = useSheet();
  const { data: codes = [], refetch } = family;
  // This covers loading and failure as well as an empty answer, since codes is an empty list in
  // each case. It has to stay below the hooks, which must run in the same order on every render.
  // Codes that are all used still keep the card, with a count of 0.
  if (!codes.length) return null;
  // The sheet opens at once with the codes at hand and doesn't wait for the new answer. A code
  // that turns out to be used moves to the other group while the sheet is open.
  const open = () => {
    // The card has been here for a while: one of the codes may be used by now.
    void refetch();
    sheet.open();
  };
  // The gradient and both circles are placed by physical sides, so each is mirrored by hand for
  // right-to-left languages. The gradient, for example, runs from x 0 to 1, or from 1 to 0 when
  // rtl is true.
  return (
    <CardPlace>
      <Touchable activeOpacity={1} onPress={open} style={styles.card}>
        <LinearGradient
          colors={['#B3C1F1', '#D7F5EE']}
          start={{ x: rtl ? 1 : 0, y: 0 }}
          end={{ x: rtl ? 0 : 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
        <View style={[styles.circle, styles.large, rtl ? { left: -width(7) } : { right: -width(7) }]} />
        <View style={[styles.circle, styles.small, rtl ? { left: width(57) } : { right: width(57) }]} />
        <Row alignItems="center" style={styles.row}>
          <AppText look="note" strong size={14} style={styles.text}>
            {strings.familyCodes(codes.filter(isFree).length).trim()}
          </AppText>
          <VariantView variant="WhiteBase" style={styles.pill}>
            <AppText look="note" strong>
              {strings.shareIt}
            </AppText>
          </VariantView>
        </Row>
      </Touchable>
      <FamilyCodesModal state={sheet} data={codes} />
    </CardPlace>
  );
}

/** The codes themselves, for the employee to pass on one by one. */
function FamilyCodesModal({ state, data }: { state: SheetState; data: FamilyCodeRecord[] }) {
  const free = data.filter(isFree);
  const used = data.filter((code) => !isFree(code));
  // Free codes come first. With three codes of which one is used, the titles receive 2 and 1; a
  // group without codes is left out together with its title.
  const groups = [
    { title: strings.AvailableCodes(free.length), codes: free },
    { title: strings.UsedCodes(used.length), codes: used },
  ];
  return (
    <Sheet isTall state={state} title={strings.familyCodesTitle}>
      <ScrollView
        {...hiddenFromRecordings}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.contents}
      >
        <AppText look="text">{strings.familyCodesheader}</AppText>
        {groups.map(({ title, codes }) =>
          codes.length ? (
            <View key={title} style={styles.group}>
              <AppText accessibilityRole="header" look="text" strong>
                {title}
              </AppText>
              {codes.map((code) => (
                <FamilyCode key={code.verificationCode} code={code} />
              ))}
            </View>
          ) : null,
        )}
      </ScrollView>
    </Sheet>
  );
}

/**
 * A used code stays readable but turns grey, can't be selected, and has its button disabled. The
 * label of the button contains the code, because a screen reader would otherwise read the same
 * word for every row.
 */
function FamilyCode({ code: { verificationCode, used } }: { code: FamilyCodeRecord }) {
  const { Gray01 } = useColors();
  // The flag belongs to this one row, so the tooltip appears beside the code that was copied.
  const [isCopied, copy] = useCopying(verificationCode);
  const color = used ? 'GrayBase' : 'white';
  return (
    <Row alignItems="center" justifyContent="space-between" borderVariant="Gray03" style={styles.code}>
      <AppText look="body" selectable={!used} variant={used ? 'Black02' : 'BlackBase'} style={styles.text}>
        {verificationCode}
      </AppText>
      <View>
        <Touchable
          activeOpacity={0.7}
          disabled={used}
          aria-label={`${strings.copy}: ${verificationCode}`}
          onPress={copy}
          style={[styles.pill, { backgroundColor: used ? Gray01 : '#2970FF' }]}
        >
          <Row alignItems="center" style={styles.copy}>
            <AppText look="note" strong variant={color}>
              {strings.copy}
            </AppText>
            <AppIcon icon={copyIcon} size={16} variant={color} variantType="stroke" />
          </Row>
        </Touchable>
        <AppToolTip show={isCopied} />
      </View>
    </Row>
  );
}

/**
 * Both sides are scaled with width(), since scaling one by the height of the screen would give an
 * oval. Half of the same value is the radius: 138 points give a radius of half of width(138). It
 * must be defined above the styles, which call it as soon as the module loads.
 */
const round = (points: number) => ({
  width: width(points),
  height: width(points),
  borderRadius: width(points) / 2,
});

/**
 * The card clips its contents because the large circle reaches past its edge by width(7).
 */
const styles = StyleSheet.create({
  card: { borderRadius: corner.box, padding: across.edge, overflow: 'hidden' },
  circle: { position: 'absolute', top: height(8), backgroundColor: 'white', opacity: 0.16 },
  large: round(138),
  small: round(28),
  row: { gap: across.apart },
  text: { flex: 1 },
  pill: {
    minHeight: tall.chip,
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
  copy: { gap: across.close },
  contents: {
    gap: down.apart,
    paddingHorizontal: across.edge,
    paddingTop: down.apart,
    paddingBottom: height(40),
  },
  group: { gap: down.near },
  code: {
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    borderWidth: 1,
    borderRadius: corner.sheet,
  },
});
