import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const endings = ['.web.ts', '.web.tsx', '.ts', '.tsx', '/index.ts'];
const fileOf = (path: string) => endings.map((ending) => path + ending).find(existsSync);

const onlyTypes = /^\{(\s*type [^,}]+,?)+\s*\}$/;

/** The files that are loaded with a file. Types aren't loaded, and `import()` loads later. */
function importsOf(file: string) {
  const statements = /^(?:import|export)(?! type)(?: ([^;'"]*?) from)? '([^']+)'/gm;
  return Array.from(readFileSync(file, 'utf8').matchAll(statements), ([, names = '', from = '']) => ({
    names,
    from,
  })).filter(({ names }) => !onlyTypes.test(names));
}

/** The packages that a browser needs before the first screen, each with a file that imports it. */
function packagesOfTheWayIn() {
  const packages: Record<string, string> = {};
  const files = new Set(['index.ts']);
  for (const file of files) {
    for (const { names, from } of importsOf(file)) {
      const own = /^(@\/|\.)/.test(from);
      const path =
        own && fileOf(from.startsWith('@/') ? from.replace('@', 'src') : join(dirname(file), from));
      if (path) files.add(path);
      if (own) continue;
      const name = /^(@[^/]+\/)?[^/]+/.exec(from)![0];
      // A named import only loads what it names.
      packages[name === 'react-native' && names.startsWith('*') ? 'all of react-native' : name] ??= file;
    }
  }
  return packages;
}

// If this fails, load the package later, or add it here and see in `npm run speed` what it costs.
test('the way in needs these packages and no others', () => {
  const known = [
    '@react-navigation/native',
    '@reduxjs/toolkit',
    '@tanstack/query-async-storage-persister',
    '@tanstack/react-query',
    '@tanstack/react-query-persist-client',
    'axios',
    'dayjs',
    'expo',
    'expo-asset',
    'expo-constants',
    'expo-crypto',
    'react',
    'react-dom',
    'react-native',
    'react-native-gesture-handler',
    'react-native-mmkv',
    'react-native-reanimated',
    'react-native-safe-area-context',
    'react-native-svg',
    'react-native-worklets',
    'react-redux',
    'redux-persist',
  ];
  const packages = packagesOfTheWayIn();
  expect(packages).toEqual(Object.fromEntries(known.map((name) => [name, packages[name]])));
  expect(packages).toHaveProperty('react-redux', 'src/shell/start/RootComponent.tsx');
});
