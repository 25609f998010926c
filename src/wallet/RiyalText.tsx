import { type ReactElement } from 'react';
import { fontSize } from '@/foundation/sizing';
import { looks } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { sarIcon } from '@/ui-kit/icons/money';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText, type AppTextProps } from '@/ui-kit/text/AppText';

interface RiyalTextProps extends Omit<AppTextProps, 'children' | 'look'> {
  look: NonNullable<AppTextProps['look']>;
  /** A text with places for the riyal sign, `sar` and `sar2`, and for the values. */
  template: string;
  values?: Record<string, string | number | ReactElement>;
}

/** A sentence with riyal signs in it, in the colour of its letters. */
export function RiyalText({ template, values, variant = 'BlackBase', ...text }: RiyalTextProps) {
  const color = useColors()[variant];
  const side = fontSize(looks[text.look].size - 1);
  const sign = (key: string) => <SvgMarkup key={key} xml={sarIcon} width={side} height={side} fill={color} />;
  return (
    <AppText {...text} variant={variant}>
      {strings.formatString(template, { sar: sign('sar'), sar2: sign('sar2'), ...values })}
    </AppText>
  );
}
