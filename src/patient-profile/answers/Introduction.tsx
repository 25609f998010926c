import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { questionsPicture } from './picture';

/** Why a questionnaire is worth the patient's time. */
export const Introduction = ({ title }: { title: string }) => (
  <View style={styles.page}>
    <View aria-hidden>
      <SvgMarkup xml={questionsPicture} width={width(220)} height={height(180)} />
    </View>
    <AppText accessibilityRole="header" look="headline" textAlign="center">
      {title}
    </AppText>
    <AppText look="text" variant="GrayBase" textAlign="center">
      {strings.importance_of_questions_desc}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.edge,
    paddingHorizontal: across.edge,
  },
});
