import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { Menu } from '@/ui-kit/menu/Menu';
import { LanguageMenuItem } from './LanguageMenuItem';
import { LanguageMenuTrigger } from './LanguageMenuTrigger';
import { languages } from './languages';
import { switchFromIntro } from './switch-language';

/** The language menu at the top of the intro, opposite the reading start. */
export function LanguageMenu() {
  const alignItems = useRtl() ? 'flex-start' : 'flex-end';
  return (
    <FadeIn duration={300} style={[styles.place, { alignItems }]}>
      <Menu label={strings.selectLanguage} button={<LanguageMenuTrigger />} style={styles.trigger}>
        {languages.map((language) => (
          <LanguageMenuItem
            key={language.code}
            svgIcon={language.flag}
            LangText={language.name}
            onPress={() => switchFromIntro(language)}
          />
        ))}
      </Menu>
    </FadeIn>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: down.edge, marginHorizontal: across.edge },
  trigger: { borderRadius: corner.round },
});
