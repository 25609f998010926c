/*
 * Fills an IntroPage with the Arabic and English wording about sessions, and leaves the picture to
 * LaterDrawing.
 */
import { width } from '@/foundation/sizing';
import { IntroPage } from './IntroPage';
import { LaterDrawing } from './LaterDrawing';
import { loadSecondDrawing } from './later-drawings';

/**
 * The loader is passed as it was imported. LaterDrawing's effect depends on it, so an inline
 * function would start a load after every render here.
 */
export function SecondIntroSliderScreen() {
  return (
    <IntroPage
      title={['جلسات فورية ومجدولة', 'Scheduled and Instant sessions']}
      titleSpace={width(16)}
      text={[
        'جلسات نفسية وعاطفية وزوجية، فورية خلال 60 دقيقة للحالات الطارئة. أو مجدولة. حسب الحالة والمختص والتوقيت المناسب',
        'Psychological, emotional and couple sessions. Instant sessions within 60 minutes for emergencies or scheduled. At the time and counselors of your choice.',
      ]}
    >
      <LaterDrawing load={loadSecondDrawing} />
    </IntroPage>
  );
}
