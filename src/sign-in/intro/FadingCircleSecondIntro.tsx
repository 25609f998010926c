/*
 * Draws the second picture from three SVG layers that grow in one after another: the session, the
 * calendar and the clock.
 */
import { StyleSheet, View } from 'react-native';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { introCalendar, introSession, withinTheHour } from './art/second';
import { Entering } from './Entering';
import { growIn } from './motion';
import { useIntroStyle } from './use-intro-style';

/**
 * Made once at load, so that a new render hands over the same motions.
 */
const circleFading = growIn(150);
const calendarFading = growIn(450);
const clockFading = growIn(600);

/** The second page: a session by video, planned or within the hour. */
export function FadingCircleSecondIntro() {
  const { circleBox } = useIntroStyle();
  return (
    <View aria-hidden style={circleBox}>
      <SvgComponentAndroid />
    </View>
  );
}

/** The same picture is used on all platforms. */
export function SvgComponentAndroid() {
  // The layers fill the same box, so their drawings have to share one frame to fit together. Later
  // ones lie on top.
  return (
    <View style={styles.box}>
      <Entering motion={circleFading} style={StyleSheet.absoluteFill}>
        <SvgMarkup xml={introSession} width="100%" height="100%" />
      </Entering>
      <Entering motion={calendarFading} style={StyleSheet.absoluteFill}>
        <SvgMarkup xml={introCalendar} width="100%" height="100%" />
      </Entering>
      <Entering motion={clockFading} style={StyleSheet.absoluteFill}>
        <SvgMarkup xml={withinTheHour} width="100%" height="100%" />
      </Entering>
    </View>
  );
}

/**
 * The percentages refer to the circle's box, so the picture needs a parent with a definite size.
 */
const styles = StyleSheet.create({ box: { width: '89%', height: '100%' } });
