import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useReviewLook } from '@/shared/reviews/review-look';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { LiveView } from '@/ui-kit/view/LiveView';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';

export const hasArabic = (text: string) => /[\u0600-\u06FF]/.test(text);

interface TranslatedTextProps {
  text: string;
  /** Asks for the text in the other language. */
  translate: () => Promise<string>;
  /** The style of a text, whose language depends on whether it is translated. */
  styleOf: (text: string) => StyleProp<TextStyle>;
  /** The texts let touches through. Android's own text takes each of them, so a view around it has to. */
  isUntouched?: boolean;
}

/** What somebody has written. On request it shows the translation into the other language. */
export function TranslatedText({ text, translate, styleOf, isUntouched = false }: TranslatedTextProps) {
  const look = useReviewLook();
  const [translation, setTranslation] = useState('');
  const [isShown, setIsShown] = useState(false);
  const [progress, setProgress] = useState<'idle' | 'running' | 'failed'>('idle');
  if (!text) return null;

  const show = async () => {
    if (progress === 'running') return;
    setIsShown(true);
    if (translation) return;
    setProgress('running');
    try {
      setTranslation(await translate());
      setProgress('idle');
    } catch {
      setProgress('failed');
    }
  };

  const isTranslated = isShown && Boolean(translation);
  const by = hasArabic(text) ? strings.translateToEnglishBy : strings.translateToArabicBy;
  const offer = progress === 'failed' ? strings.errorHappendTryAgain : strings.translate;
  return (
    <>
      <PlainView style={isUntouched && styles.untouched}>
        <PlainText style={styleOf(text)}>{text}</PlainText>
      </PlainView>
      <Touchable
        onPress={isTranslated ? () => setIsShown(false) : () => void show()}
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
        <LiveView aria-live="polite" style={[styles.translation, isUntouched && styles.untouched]}>
          <PlainText style={styleOf(translation)}>{translation}</PlainText>
        </LiveView>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  untouched: { pointerEvents: 'none' },
  link: { marginTop: down.close },
  translation: { marginTop: down.tight },
});
