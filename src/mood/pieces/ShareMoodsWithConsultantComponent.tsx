import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { writeErrorText } from '@/server/failures';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { specialistIcon } from './icons';
import { useMoodSettings } from './use-mood-settings';

/** Decides whether specialists read what the patient records here. */
export function ShareMoodsWithConsultantComponent() {
  const { shareMoodsWithConsultant, isBusy, change } = useMoodSettings();
  const problem = useSheet<string>();
  return (
    <VariantRow borderVariant="Gray03" alignItems="center" style={styles.box}>
      <AppIcon icon={specialistIcon} size={52} />
      <View style={styles.words}>
        <AppText look="note" strong>
          {strings.shareWithConsultants}
        </AppText>
        <AppText look="note" variant="Black02">
          {strings.shareWithConsultantsSubtitle}
        </AppText>
      </View>
      <Row>
        <ToggleSwitch
          label={strings.shareWithConsultants}
          isOn={shareMoodsWithConsultant}
          isDisabled={isBusy('shareMoodsWithConsultant')}
          onToggle={(isOn) => {
            change('shareMoodsWithConsultant', isOn).catch((error) => problem.open(writeErrorText(error)));
          }}
        />
      </Row>
      <ErrorWindow state={problem} />
    </VariantRow>
  );
}

const styles = StyleSheet.create({
  box: { padding: across.near, gap: across.near, borderWidth: 1, borderRadius: corner.box },
  words: { flex: 1, gap: down.tight },
});
