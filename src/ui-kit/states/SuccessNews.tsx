import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { down } from '@/foundation/look';
import { type ColorName } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { SuccessLottie } from './SuccessLottie';

interface SuccessNewsProps {
  title: string;
  /** The title's text look: `headline` on a page, `subject` in a small sheet. */
  look?: 'headline' | 'subject';
  /** The title is also the name of the page. */
  namesPage?: boolean;
  /** A sentence about what follows. */
  text?: string;
  /** The colour of the sentence. */
  variant?: ColorName;
  /** Height of the tick. */
  size?: number;
  /** Stands below the texts. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Reports a success: a tick that draws itself, and words that a screen reader reads at once. */
export function SuccessNews(props: SuccessNewsProps) {
  const { title, look = 'headline', namesPage = false, text, variant = 'Black02', size, style } = props;
  return (
    <LiveView role="status" aria-live="polite" style={[styles.news, style]}>
      <SuccessLottie size={size} />
      <AppText accessibilityRole="header" aria-level={namesPage ? 1 : 2} look={look} textAlign="center">
        {title}
      </AppText>
      {text ? (
        <AppText look="text" variant={variant} textAlign="center">
          {text}
        </AppText>
      ) : null}
      {props.children}
    </LiveView>
  );
}

const styles = StyleSheet.create({ news: { alignItems: 'center', gap: down.close } });
