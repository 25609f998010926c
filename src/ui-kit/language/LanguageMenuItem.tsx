import { width } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { MenuItem } from '@/ui-kit/menu/Menu';

export interface LanguageMenuItemProps {
  /** The flag as vector markup. */
  svgIcon: string;
  LangText: string;
  onPress: () => void;
}

/** One entry of the open menu. */
export function LanguageMenuItem({ svgIcon, LangText, onPress }: LanguageMenuItemProps) {
  const flag = <SvgMarkup xml={svgIcon} width={width(24)} height={width(16)} />;
  return <MenuItem icon={flag} label={LangText} onPress={onPress} />;
}
