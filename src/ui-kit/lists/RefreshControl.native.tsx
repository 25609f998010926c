import { RefreshControl as PlatformRefreshControl } from 'react-native';
import { useColors } from '@/foundation/theme';
import { type AppRefreshControlProps } from './refresh-types';

/** Pulling the content down loads it again. */
export function RefreshControl({ refreshing = false, inviting: _inviting, ...rest }: AppRefreshControlProps) {
  const { BlueBase } = useColors();
  return (
    <PlatformRefreshControl colors={[BlueBase]} tintColor={BlueBase} refreshing={refreshing} {...rest} />
  );
}
