/*
 * Puts the first page together from its picture and its two texts, Arabic before English, and
 * leaves layout and motion to IntroPage.
 */
import { FadingCircle } from './FadingCircle';
import { IntroPage } from './IntroPage';

export function FirstIntroSliderItem() {
  return (
    <IntroPage
      title={['أفضل المختصين المرخصين', 'The best licensed counselors']}
      text={[
        'الشبكة الأشمل من المختصين النفسيين والاجتماعيين المرخصين والمعتمدين ذوي الكفاءة المهنية العالية',
        'A network of highly professional licensed and certified psychologists, social workers and doctors.',
      ]}
    >
      <FadingCircle />
    </IntroPage>
  );
}
