import { type SvgProps } from './svg-props';
import { height } from '@/foundation/sizing';
import { useColors, type ColorName } from '@/foundation/theme';
import { SvgMarkup } from './SvgMarkup';

interface AppIconProps extends SvgProps {
  /** Vector markup, as the icon set holds it. */
  icon: string;
  /** Side of the square in design points. */
  size?: number;
  /** The colour by its palette name, used as `variantType` says. If missing, the icon keeps its own. */
  variant?: ColorName;
  /** "stroke" for outlines, "fill" for solid artwork. */
  variantType?: 'fill' | 'stroke';
}

export function AppIcon({ icon, size = 24, variant, variantType, ...rest }: AppIconProps) {
  const colors = useColors();
  const side = height(size);
  const color = variantType && variant ? { [variantType]: colors[variant] } : undefined;
  return <SvgMarkup xml={icon} width={side} height={side} {...color} {...rest} />;
}

export default AppIcon;
