import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { type ColorName, useColors } from '@/foundation/theme';

interface CloseButtonProps {
  variant?: ColorName;
  onPress: () => void;
}

/** The way out of the questions. */
export function CloseButton({ variant = 'WhiteBase', onPress }: CloseButtonProps) {
  const colors = useColors();
  return <AppPressableIcon type="close" onPress={onPress} svgProps={{ stroke: colors[variant] }} />;
}
