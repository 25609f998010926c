/*
 * Shows one button for each language and passes its fixed code to `onSelect`: 'ar' from the
 * primary button, 'en' from the secondary one. It keeps no state and neither closes a sheet nor
 * fetches a document; that is up to the caller, as in `GettingMethodPage`.
 */
import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type DocumentLanguage } from '@/server/medical';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { blueDownloadCircleIcon, whiteDownloadCircleIcon } from '@/ui-kit/icons/medical';

/** In which language a prescription is printed. */
export const SelectNameLang = ({ onSelect }: { onSelect: (language: DocumentLanguage) => void }) => (
  <View style={styles.buttons}>
    <ActionButton
      btnText={strings.DownloadWithAr}
      hideSvgIcon={false}
      svgIcon={whiteDownloadCircleIcon}
      onPress={() => onSelect('ar')}
    />
    <ActionButton
      kind="secondary"
      btnText={strings.DownloadWithEn}
      hideSvgIcon={false}
      svgIcon={blueDownloadCircleIcon}
      onPress={() => onSelect('en')}
    />
  </View>
);

const styles = StyleSheet.create({ buttons: { gap: down.near, paddingVertical: down.close } });
