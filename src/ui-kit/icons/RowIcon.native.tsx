import { AppIcon } from './AppIcon';
import { type RowIconProps } from './RowIcon';

export const readRowIcon = () => {};

export function RowIcon({ color, ...icon }: RowIconProps) {
  return <AppIcon {...icon} variant={color} variantType={color && 'stroke'} />;
}
