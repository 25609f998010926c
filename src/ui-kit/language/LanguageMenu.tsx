import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down, lift } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { useLiveWindow } from '@/platform/window';
import { Backdrop } from '@/ui-kit/sheets/Backdrop';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { Touchable } from '@/ui-kit/view/Touchable';
import { LanguageMenuItem } from './LanguageMenuItem';
import { LanguageMenuTrigger } from './LanguageMenuTrigger';
import { languages } from './languages';
import { switchFromIntro } from './switch-language';

type Place = { top: number; left?: number; right?: number };

/** The language menu at the top of the intro, opposite the reading start. */
export function LanguageMenu() {
  const rtl = useRtl();
  const window = useLiveWindow();
  const trigger = useRef<View>(null);
  const [place, setPlace] = useState<Place>();

  // The menu hangs from the trigger, in a window of its own so that a tap anywhere else closes it.
  const open = () =>
    trigger.current?.measureInWindow((x, y, triggerWidth, triggerHeight) => {
      const top = y + triggerHeight + height(8);
      setPlace(rtl ? { top, left: x } : { top, right: window.width - x - triggerWidth });
    });
  const close = () => setPlace(undefined);

  return (
    <FadeIn duration={300} style={[styles.place, { alignItems: rtl ? 'flex-start' : 'flex-end' }]}>
      <Touchable
        ref={trigger}
        aria-label={strings.selectLanguage}
        aria-haspopup="menu"
        aria-expanded={!!place}
        activeOpacity={0.7}
        hitSlop={8}
        onPress={open}
        style={styles.trigger}
      >
        <LanguageMenuTrigger />
      </Touchable>
      {place ? (
        <SheetWindow onRequestClose={close}>
          <Backdrop onPress={close} />
          <FadeIn duration={150} accessibilityRole="menu" style={[styles.menu, place]}>
            {languages.map((language) => (
              <LanguageMenuItem
                key={language.code}
                svgIcon={language.flag}
                LangText={language.name}
                onPress={() => {
                  close();
                  switchFromIntro(language);
                }}
              />
            ))}
          </FadeIn>
        </SheetWindow>
      ) : null}
    </FadeIn>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: down.edge, marginHorizontal: across.edge },
  trigger: { borderRadius: corner.round },
  menu: {
    position: 'absolute',
    minWidth: width(180),
    paddingVertical: down.tight,
    borderRadius: corner.field,
    backgroundColor: 'white',
    ...lift.menu,
  },
});
