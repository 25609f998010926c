import { StyleSheet, View } from 'react-native';
import { corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type ClinicOfList } from '@/shared/opened-list';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { connotFindSVG } from '@/ui-kit/icons';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Stands among the rows of a long list: a few questions that lead to a consultant. */
export function CannotFindConsultant({ clinic }: { clinic?: ClinicOfList }) {
  const navigation = useRootNavigation();
  const colors = useColors();
  const askMore = () => {
    if (!clinic) return navigation.replace('help-filtration');
    const { subCategories, subClinics, mainClinics, consultantTypeIds, clinicName, clinicColor } = clinic;
    const about = { subCategories, subClinics, mainClinics, consultantTypeIds, clinicName, clinicColor };
    navigation.navigate('sessions-flow-b', about);
  };
  return (
    <Touchable
      activeOpacity={0.8}
      onPress={askMore}
      style={[styles.card, { backgroundColor: colors.Blue03 }]}
    >
      <Row alignItems="center">
        <AppIcon icon={connotFindSVG} size={27} />
        <AppText look="text" size={14} style={styles.text}>
          {strings.connotFindConsultant}
        </AppText>
        <View style={[styles.pill, { backgroundColor: colors.BlueBase }]}>
          <AppText look="tiny" strong variant="WhiteBase">
            {strings.helpMeNow}
          </AppText>
        </View>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: height(8), padding: height(16), borderRadius: corner.box },
  text: { flex: 1, marginHorizontal: width(12) },
  pill: { borderRadius: corner.round, paddingHorizontal: width(12), paddingVertical: height(8) },
});
