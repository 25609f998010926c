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
 * Whether the phone project has started this service together with the app, as it must when a tapped push
 * opens the app. It only does so if it finds the file that `look` leaves: a service that the app has never
 * used learns nothing, even if a push starts the app.
 */
export const hasBegun = (name: Starter): Promise<boolean> => (starts[name] ??= look(name));
