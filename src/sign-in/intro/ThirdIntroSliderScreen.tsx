/*
 * Fills an IntroPage with the Arabic and English wording about privacy, and has LaterDrawing hold
 * the picture's place until loadThirdDrawing resolves.
 */
import { IntroPage } from './IntroPage';
import { LaterDrawing } from './LaterDrawing';
import { loadThirdDrawing } from './later-drawings';

export function ThirdIntroSliderScreen() {
  return (
    <IntroPage
      title={['خصوصية كاملة', 'Complete Privacy']}
      text={[
        'جميع المحادثات والبيانات الحساسة يتم تشفيرها بشكل كامل عن طريق التشفير الثنائي(E2E encryption).',
        'All conversation and sensitive data are end to end encrypted.',
      ]}
    >
      <LaterDrawing load={loadThirdDrawing} />
    </IntroPage>
  );
}
