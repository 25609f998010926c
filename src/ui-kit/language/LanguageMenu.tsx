import { StyleSheet } from 'react-native';
import { useRtl, useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { languages, languageOf } from './languages';
import { switchFromIntro } from './switch-language';

/** The language menu at the top of the intro, on the side where reading ends. */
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

interface LanguageMenuItemProps {
  /** The flag as vector markup. */
  svgIcon: string;
  LangText: string;
  onPress: () => void;
}

/** One entry of the open menu. */
function LanguageMenuItem({ svgIcon, LangText, onPress }: LanguageMenuItemProps) {
  const flag = <SvgMarkup xml={svgIcon} width={width(24)} height={width(16)} />;
  return <MenuItem icon={flag} label={LangText} onPress={onPress} />;
}

/** The closed menu, which shows the current language. */
function LanguageMenuTrigger() {
  const { name, flag } = languageOf(useLang());
  return (
    <VariantRow variant="greyBorder2" style={styles.pill}>
      <SvgMarkup xml={flag} width={width(30)} height={(width(30) * 10) / 16} style={styles.flag} />
      <AppText variant="blackBackgroundColor" look="note" strong>
        {name}
      </AppText>
      <AppIcon icon={chevronDownIcon} size={16} style={styles.chevron} />
    </VariantRow>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: down.edge, marginHorizontal: across.edge },
  trigger: { borderRadius: corner.round },
  pill: {
    alignItems: 'center',
    borderRadius: corner.round,
    paddingVertical: down.close,
    paddingHorizontal: width(10),
  },
  flag: { marginHorizontal: across.tight },
  chevron: { marginHorizontal: across.tight },
});
