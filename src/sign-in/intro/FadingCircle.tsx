/*
 * Draws three consultants' cards rising in front of a disc. The disc and the morning picture fade
 * in together, then the cards follow with staggered motions. What is drawn later lies on top: the
 * haze covers the two smaller cards but not the first, and the edge comes last. The motions are
 * made once, when the module loads, from the sizes known then.
 */
import { StyleSheet, View } from 'react-native';
import { css } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { designHeight, height, isIpad, maxScreenHeight, width } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { haze, morning, psychiatrist, psychologist, seal, socialWorker } from './art/first';
import { Entering } from './Entering';
import { riseIn } from './motion';
import { useIntroStyle } from './use-intro-style';

/**
 * Linear timing makes the opacity equal to the progress: after 78% of the 1200 ms, about 936 ms,
 * it is 0.78 and the disc has its full size, and the rest only fades. Filling backwards hides the
 * disc during the 350 ms delay. Without it, the disc would be seen whole and then vanish.
 */
const circleFading = {
  animationName: css.keyframes({
    from: { opacity: 0, transform: [{ scale: 0.6 }] },
    '78%': { opacity: 0.78, transform: [{ scale: 1 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  }),
  animationDuration: '1200ms',
  animationDelay: '350ms',
  animationTimingFunction: 'linear',
  animationFillMode: 'backwards',
} as const;

/**
 * 300 points of the design, scaled to the screen: where it is half as high as the design, the
 * cards rise by 150.
 */
const distance = (300 * maxScreenHeight) / designHeight;
const firstView = riseIn(distance, 300);
const secondView = riseIn(distance, 450);
const thirdView = riseIn(distance, 600);

/** The first page: a disc into which the cards of three consultants rise. */
export function FadingCircle() {
  const boxes = useIntroStyle();
  // The whole picture is hidden from screen readers, so the names on the cards aren't read out.
  return (
    <View aria-hidden style={boxes.circleBox}>
      <Entering motion={circleFading} style={boxes.disc} />
      <Entering motion={circleFading} style={StyleSheet.absoluteFill}>
        <SvgMarkup xml={morning} width="100%" height="100%" />
      </Entering>
      <Entering motion={firstView} style={boxes.card1}>
        <IntroCard
          {...psychologist}
          name={['نورة', 'Noura']}
          work={['أخصائية نفسية إكلينيكية', 'Clinical psychologist']}
        />
      </Entering>
      <View style={[boxes.inCircle, styles.below]}>
        <Entering motion={secondView} style={boxes.card2}>
          <IntroCard
            {...psychiatrist}
            scale={0.837}
            name={['فيصل', 'Faisal']}
            work={['طبيب نفسي', 'Psychiatrist']}
          />
        </Entering>
        <Entering motion={thirdView} style={boxes.card3}>
          <IntroCard
            {...socialWorker}
            scale={0.703}
            inset={36}
            name={['لينا', 'Lina']}
            work={['أخصائية اجتماعية', 'Social worker']}
          />
        </Entering>
        <View style={StyleSheet.absoluteFill}>
          <SvgMarkup xml={haze} width="100%" height="100%" />
        </View>
      </View>
      <View style={[boxes.inCircle, styles.edge]} />
    </View>
  );
}

/**
 * The order matters, since the cards pick a text by its position.
 */
type InArabicAndEnglish = readonly [ar: string, en: string];

interface IntroCardProps {
  /**
   * The SVG markup itself, not an address or a file name.
   */
  portrait: string;
  /** The colour behind the portrait. */
  ground: string;
  name: InArabicAndEnglish;
  work: InArabicAndEnglish;
  /** The cards further back are smaller. */
  scale?: number;
  /** The space at both ends. */
  inset?: number;
}

/** A consultant as a card shows one. */
function IntroCard({ portrait, ground, name, work, scale = 1, inset = 16 * scale }: IntroCardProps) {
  // Position 0 is the Arabic text, which goes with the right-to-left layout.
  const language = useRtl() ? 0 : 1;
  // Sizes are scaled before they are fitted to the window: at 0.837 the portrait measures
  // width(61.1) and the default inset is width(13.4). An inset that is passed in, such as 36, is
  // not scaled.
  const side = width(73 * scale);
  return (
    <Row
      alignItems="center"
      style={[styles.card, { gap: width(14 * scale), paddingHorizontal: width(inset) }]}
    >
      <View style={[styles.portrait, { borderRadius: side * 0.3, backgroundColor: ground }]}>
        <SvgMarkup xml={portrait} width={side} height={side} />
      </View>
      <View style={styles.texts}>
        <AppText size={18 * scale} weight="600">
          {name[language]}
        </AppText>
        <AppText size={14 * scale} variant="fontGrey">
          {work[language]}
        </AppText>
      </View>
      <SvgMarkup xml={seal} width={width(26 * scale)} height={width(26 * scale)} />
    </Row>
  );
}

/**
 * The texts take the width that the portrait and the seal leave. On an iPad the two lower cards
 * start a tenth further down, at 203.5 instead of 185.01 points.
 */
const styles = StyleSheet.create({
  // Without this line, what the haze hides would shine through along the edge.
  edge: { borderWidth: 2, borderColor: 'transparent', borderBottomColor: 'white' },
  below: { paddingTop: height(185.01) * (isIpad ? 1.1 : 1) },
  card: { flex: 1 },
  portrait: { overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
});
