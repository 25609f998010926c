import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { Page } from '@/sign-in/pager/PageRow';
import { FirstIntroSliderItem } from './FirstIntroSliderItem';
import { IntroSliderFooter } from './IntroSliderFooter';
import { loadLaterDrawings } from './later-drawings';
import { SecondIntroSliderScreen } from './SecondIntroSliderScreen';
import { SwipedPages } from './SwipedPages';
import { ThirdIntroSliderScreen } from './ThirdIntroSliderScreen';

const pages = { first: FirstIntroSliderItem, second: SecondIntroSliderScreen, third: ThirdIntroSliderScreen };

const leftToRight = ['first', 'second', 'third'] as const;
const rightToLeft = ['third', 'second', 'first'] as const;

/** The pages side by side under their footer. Positions count from the left, also in Arabic. */
export function IntroTaps({ handelNextStep }: { handelNextStep: () => void }) {
  const rtl = useRtl();
  const order = rtl ? rightToLeft : leftToRight;
  const [position, setPosition] = useState(order.indexOf('first'));
  useEffect(() => {
    const timer = setTimeout(loadLaterDrawings, 1500);
    return () => clearTimeout(timer);
  }, []);

  const next = position + (rtl ? -1 : 1);
  return (
    <View style={styles.frame}>
      <SwipedPages count={order.length} position={position} onPosition={setPosition}>
        {order.map((key, index) => {
          const Contents = pages[key];
          return (
            <FromFirstSight key={key} isActive={index === position}>
              <Contents />
            </FromFirstSight>
          );
        })}
      </SwipedPages>
      <IntroSliderFooter
        activeIndex={position}
        handelNextPress={() => setPosition(order[next] ? next : position)}
        handelNextStep={handelNextStep}
      />
    </View>
  );
}

/** A page is drawn when it first comes into view, so that its animation is seen, and stays. */
function FromFirstSight({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const [wasSeen, setWasSeen] = useState(isActive);
  if (isActive && !wasSeen) setWasSeen(true);
  return <Page isActive={isActive}>{wasSeen ? children : null}</Page>;
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
