import { type ComponentProps } from 'react';
import { strings } from '@/foundation/strings';
import { PermissionModal } from './PermissionModal';
import { SheetWindow } from './SheetWindow';
import { type SheetState, useOpenedSheet } from './sheet-state';

interface PermissionWindowProps extends Pick<
  ComponentProps<typeof PermissionModal>,
  'type' | 'icon' | 'message' | 'openSettings'
> {
  state: SheetState;
}

/** `PermissionModal` above everything else. */
export function PermissionWindow({ state, ...asked }: PermissionWindowProps) {
  const opened = useOpenedSheet(state);
  if (!opened) return null;
  const { show, onClose, onCloseAnimationFinished } = opened;
  return (
    <SheetWindow name={strings.permissionsNeeded} onRequestClose={onClose}>
      <PermissionModal setShow={onClose} {...{ show, onCloseAnimationFinished }} {...asked} />
    </SheetWindow>
  );
}
