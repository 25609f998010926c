import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Entering } from '@/sign-in/intro/Entering';
import { aroundAbove, aroundBelow, shield } from '@/sign-in/intro/art/third';
import { growIn } from '@/sign-in/intro/motion';
import { ShieldAvatar } from './ShieldAvatar';
import { ShieldCheck } from './ShieldCheck';
import { ShieldLayer } from './ShieldLayer';
import { ShieldShine } from './ShieldShine';
import { unit } from './unit';

const circleFading = growIn(150);

/** The shield with somebody in it; the badge and the shine follow once that one has arrived. */
export function SvgThirdIntro() {
  const [isFinishedAnimation, setIsFinishedAnimation] = useState(false);
  return (
    <View style={styles.box}>
      <Entering motion={circleFading} style={styles.frame}>
        <ShieldBackGround />
        {isFinishedAnimation ? <ShieldShine /> : null}
        <ShieldLayer picture={aroundAbove} />
        <ShieldAvatar setIsFinishedAnimation={setIsFinishedAnimation} />
        <ShieldLayer picture={aroundBelow} />
      </Entering>
      {isFinishedAnimation ? <ShieldCheck /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: unit(340), height: unit(369) },
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
});

const ShieldBackGround = () => <ShieldLayer picture={shield} />;
