import { ask, look, openSettings } from './service';
import { type PermissionKind, type PermissionStatus } from './types';

export type { PermissionKind, PermissionStatus };

/** What the device says now. It never asks the patient. */
export const checkPermission = (kind: PermissionKind): Promise<PermissionStatus> => look(kind);

/** Shows the system's question if it may still be asked, and gives the answer. */
export const requestPermission = (kind: PermissionKind): Promise<PermissionStatus> => ask(kind);

/** Opens the app's page in the system settings. False in a browser, which lets no page open its settings. */
export const openAppSettings = (): Promise<boolean> => openSettings();
