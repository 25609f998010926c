const preset = require('jest-expo/web/jest-preset');

module.exports = {
  preset: 'jest-expo/web',
  // Written as ES modules only.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', '(?!(@noble|'),
  ),
  // The preset knows no fonts for browsers.
  transform: { ...preset.transform, '\\.woff2$': 'jest-expo/src/preset/assetFileTransformer.js' },
  roots: ['<rootDir>/src', '<rootDir>/local-service'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@local-service/(.*)$': '<rootDir>/local-service/$1',
    // The icons' package still asks for a package that React Native no longer brings. Expo's bundler does the same.
    '^@react-native/assets-registry/registry$': 'react-native-web/asset-registry',
  },
  globalSetup: '<rootDir>/scripts/jest-global-setup.js',
  globalTeardown: '<rootDir>/scripts/jest-global-teardown.js',
  testEnvironment: '<rootDir>/scripts/jest-environment.js',
  // A call that an earlier test has made would count for the next one.
  clearMocks: true,
  setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest-each-file.ts'],
};
