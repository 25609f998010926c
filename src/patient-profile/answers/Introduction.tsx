import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { blue, box, circle, green, picture } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';

interface IntroductionProps {
  title: string;
  /** Set to 1 where nothing else is the page's heading. */
  'aria-level'?: 1;
}

/** Why a questionnaire is worth the patient's time. */
export const Introduction = ({ title, ...level }: IntroductionProps) => (
  <View style={styles.page}>
    <View aria-hidden>
      <SvgMarkup xml={questionsPicture} width={width(220)} height={height(180)} />
    </View>
    <AppText accessibilityRole="header" {...level} look="headline" textAlign="center">
      {title}
    </AppText>
    <AppText look="text" variant="GrayBase" textAlign="center">
      {strings.importance_of_questions_desc}
    </AppText>
  </View>
);

/** A sheet of questions, some of them answered, and something that grows beside it. */
const questionsPicture = picture(
  220,
  180,
  `<path fill="#E9EDFE" d="${circle(110, 88, 80)}"/><path fill="#C4D0FC" d="M46 136a70 14 0 0 0 128 0z"/>
<g stroke-width="2"><path fill="#FFFFFF" stroke="#C4D0FC" d="${box(66, 26, 82, 112, 10)}"/></g>
<path fill="${blue}" d="${box(90, 19, 34, 14, 6)}"/>
<path fill="#E2F7ED" d="${circle(83, 56, 7)}"/><path stroke="${green}" stroke-width="2.500" d="M79.500 56l2.500 2.500 4.500-5"/>
<path fill="#E2F7ED" d="${circle(83, 82, 7)}"/><path stroke="${green}" stroke-width="2.500" d="M79.500 82l2.500 2.500 4.500-5"/>
<path stroke="#C4D0FC" stroke-width="2" d="${circle(83, 108, 6)}"/>
<path stroke="#C4D0FC" stroke-width="5" d="M98 56h36M98 82h26M98 108h32"/>
<path stroke="${green}" stroke-width="3" d="M164 136v-34"/><path fill="${green}" d="M164 114c-1-11-9-17-20-16 1 11 9 17 20 16z"/><path fill="#6EDBA7" d="M164 106c0-13 8-20 21-20 0 13-8 21-21 20z"/>
<path fill="${blue}" d="M149 130h30l-3 16a4 4 0 0 1-4 3h-16a4 4 0 0 1-4-3z"/>`,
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
