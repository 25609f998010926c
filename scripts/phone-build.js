const { appendFileSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Both stores refuse an upload whose number they have already had. */
function buildNumber(number = process.env.BUILD_NUMBER || '1') {
  if (/^[1-9]\d{0,8}$/.test(number)) return number;
  throw new Error(`BUILD_NUMBER is "${number}"; it must be a whole number, higher with each upload.`);
}

const reasonFor = (environment) =>
  `This project was made for ${environment}. Run npx expo prebuild with the settings of this build.`;

/** Google's store refuses the debug key. Read while building, so that no password lies in the project. */
const gradleFor = (environment) => `
// The call engine's part for showing one's screen. Google's store asks whoever has it for a film of its use.
configurations.configureEach { exclude group: 'io.agora.rtc', module: 'full-screen-sharing' }

if ((System.getenv('HALVIO_ENV') ?: 'local') != '${environment}') {
    throw new GradleException('${reasonFor(environment)}')
}

def keystore = System.getenv('ANDROID_KEYSTORE')
if (keystore) {
    def keystoreFile = rootDir.parentFile.toPath().resolve(keystore).toFile()
    android {
        signingConfigs {
            release {
                storeFile keystoreFile
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }
        buildTypes {
            release {
                signingConfig signingConfigs.release
            }
        }
    }
}
`;

/**
 * Whoever builds in Xcode's own window has the settings in `.xcode.env.local`, which is read after this. Packages come
 * here from a project of their own, where only `PODS_ROOT` leads to the same folder.
 */
const shellFor = (environment) => `
if [ -f "$PODS_ROOT/../.xcode.env.local" ]; then
  source "$PODS_ROOT/../.xcode.env.local"
fi
if [ "\${HALVIO_ENV:-local}" != "${environment}" ]; then
  echo "error: ${reasonFor(environment)}" >&2
  exit 1
fi
`;

const withEnd = (config, system, file, end) =>
  withDangerousMod(config, [
    system,
    (project) => {
      const path = join(project.modRequest.platformProjectRoot, file);
      if (readFileSync(path, 'utf8').includes('HALVIO_ENV')) {
        throw new Error(
          'Leave out --no-clean: the project would keep keys of the build that it was made for.',
        );
      }
      appendFileSync(path, end);
      return project;
    },
  ]);

/** A project keeps the keys that it was made with. Otherwise patients could get an app that talks to staging's services. */
const withOneEnvironment = (config, { HALVIO_ENV }) =>
  withEnd(
    withEnd(config, 'android', 'app/build.gradle', gradleFor(HALVIO_ENV)),
    'ios',
    '.xcode.env',
    shellFor(HALVIO_ENV),
  );

module.exports = { buildNumber, withOneEnvironment };
