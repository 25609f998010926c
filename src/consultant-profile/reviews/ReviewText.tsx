import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { translateReview } from '@/server/consultants';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useReviewLook } from './look';

const hasArabic = (text: string) => /[\u0600-\u06FF]/.test(text);

/** The words of a review, and what they mean in the other language for whoever asks. */
export function ReviewText({ text }: { text: string }) {
  const look = useReviewLook();
  const [translation, setTranslation] = useState('');
  const [isShown, setIsShown] = useState(false);
  const [progress, setProgress] = useState<'idle' | 'running' | 'failed'>('idle');
  if (!text) return null;

  const translate = async () => {
    if (progress === 'running') return;
    setIsShown(true);
    if (translation) return;
    setProgress('running');
    try {
      setTranslation(await translateReview(text));
      setProgress('idle');
    } catch {
      setProgress('failed');
    }
  };

  const isTranslated = isShown && Boolean(translation);
  const by = hasArabic(text) ? strings.translateToEnglishBy : strings.translateToArabicBy;
  const offer = progress === 'failed' ? strings.errorHappendTryAgain : strings.translate2;
  return (
    <>
      <PlainText style={look.words}>{text}</PlainText>
      <Touchable
        onPress={isTranslated ? () => setIsShown(false) : () => void translate()}
        activeOpacity={0.7}
        hitSlop={across.edge}
        aria-busy={progress === 'running'}
        style={[styles.link, look.atStart]}
      >
        <PlainView style={look.control}>
          <PlainText style={[look.link, progress === 'failed' && look.failed]}>
            {isTranslated ? `${by} ( Google )` : offer}
          </PlainText>
          {progress === 'running' ? <AppSpinner size={16} /> : null}
        </PlainView>
      </Touchable>
      {isTranslated ? (
        <PlainView aria-live="polite" style={styles.translation}>
          <PlainText style={look.words}>{translation}</PlainText>
        </PlainView>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  link: { marginTop: down.close },
  translation: { marginTop: down.tight },
});
