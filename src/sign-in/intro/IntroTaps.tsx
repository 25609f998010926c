import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { FirstIntroSliderItem } from './FirstIntroSliderItem';
import { IntroSliderFooter } from './IntroSliderFooter';
import { loadLaterDrawings } from './later-drawings';
import { SecondIntroSliderScreen } from './SecondIntroSliderScreen';
import { ThirdIntroSliderScreen } from './ThirdIntroSliderScreen';

const pages = [FirstIntroSliderItem, SecondIntroSliderScreen, ThirdIntroSliderScreen];
const last = pages.length - 1;

/** The pages side by side under their footer. */
export function IntroTaps({ handelNextStep }: { handelNextStep: () => void }) {
  const rtl = useRtl();
  const [index, setIndex] = useState(0);
  useEffect(() => {
    const timer = setTimeout(loadLaterDrawings, 1500);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.frame}>
      <PageRow index={index} onSwipe={setIndex}>
        {pages.map((Contents, at) => (
          <FromFirstSight key={at} isActive={at === index}>
            <Contents />
          </FromFirstSight>
        ))}
      </PageRow>
      <IntroSliderFooter
        activeIndex={rtl ? last - index : index}
        handelNextPress={() => setIndex(Math.min(index + 1, last))}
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
