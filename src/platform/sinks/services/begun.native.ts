import { fileSystem } from '../../files/phone-files.native';

type Starter = 'support' | 'engagement';

const starts: Partial<Record<Starter, Promise<boolean>>> = {};

async function look(name: Starter) {
  const { File, Paths } = await fileSystem();
  const mark = new File(Paths.document, `${name}-begun`);
  if (mark.exists) return true;
  mark.create();
  return false;
}

/**
 * Whether the phone project has started this service with the process, as it must for a push that is tapped while the
 * app is closed. It does so only where it finds the file that this leaves: a service that the app has never spoken to
 * learns nothing, also when a push starts the process.
 */
export const hasBegun = (name: Starter): Promise<boolean> => (starts[name] ??= look(name));
