import { useColors, type ColorName } from '@/foundation/theme';

export interface VariantProps {
  /** Background colour by its palette name. */
  variant?: ColorName;
  /** Border colour by its palette name; the border's width comes from the style. */
  borderVariant?: ColorName;
}

export function useVariantColors({ variant, borderVariant }: VariantProps) {
  const colors = useColors();
  return [
    variant && { backgroundColor: colors[variant] },
    borderVariant && { borderColor: colors[borderVariant] },
  ];
}
