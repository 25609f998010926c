import { filePlugins } from '../../../scripts/phone-files';

type Project = { modRequest: object; modResults: { contents: string } };
type Changed = { mods: { android: { mainApplication: (project: Project) => Promise<Project> } } };

test('Android’s project forbids the system to send a write again, which would pay twice', async () => {
  const { mods } = filePlugins.reduce<object>((config, plugin) => plugin(config), {}) as Changed;
  const { modResults } = await mods.android.mainApplication({
    modRequest: {},
    modResults: { contents: 'super.onCreate()' },
  });
  expect(modResults.contents).toMatch(
    /setOkHttpClientFactory[^]*\.addInterceptor[^]*isOneShot\(\) = true[^]*\.method\(request\.method, once\)/,
  );
});
