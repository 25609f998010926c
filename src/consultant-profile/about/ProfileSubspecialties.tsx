import { StyleSheet, View } from 'react-native';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** What the consultant can help with. */
export function ProfileSubspecialties() {
  const names = useConsultantProfileContext().consultant?.subspecialties;
  if (!names) return null;
  return (
    <View>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.subspecialties}
      </AppText>
      <Row style={styles.chips}>
        {names.map((name) => (
          <VariantView key={name} variant="Gray02" style={styles.chip}>
            <AppText look="note">{name}</AppText>
          </VariantView>
        ))}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexWrap: 'wrap', gap: across.close, marginTop: down.near },
  chip: {
    minHeight: tall.chip,
    maxWidth: '100%',
    paddingHorizontal: across.near,
    borderRadius: corner.round,
    justifyContent: 'center',
  },
});
