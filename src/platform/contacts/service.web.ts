import { isLocalBuild } from '../local-build';
import { type DeviceContact } from './types';

export const hasContacts: boolean = isLocalBuild;

export const ask = async () => hasContacts;

export async function read(): Promise<DeviceContact[]> {
  if (!hasContacts) return [];
  const { samples } = await import('./samples');
  return samples;
}
