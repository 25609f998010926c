/** What the native side has on each system, read from the sources of the packages. */
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { pushService } = require('../phone-services');

const read = (file) => readFileSync(file, 'utf8');

const filesIn = (folder, wanted) =>
  existsSync(folder)
    ? readdirSync(folder, { recursive: true })
        .filter((name) => wanted.test(name) && !/(^|[\\/])(__\w+__|androidTest|test|Tests)[\\/]/.test(name))
        .map((name) => join(folder, name))
    : [];

function packagesIn(root) {
  const all = join(root, 'node_modules');
  return readdirSync(all)
    .flatMap((name) =>
      name.startsWith('@') ? readdirSync(join(all, name)).map((one) => `${name}/${one}`) : name,
    )
    .map((name) => join(all, name))
    .filter((folder) => existsSync(join(folder, 'package.json')));
}

const VIEW_KINDS = {
  FloatTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  BooleanTypeAnnotation: 'boolean',
};

/** Modules and views that are declared for React Native's generator, which writes their native side. */
function readDeclared(root, packages, platform) {
  const parsers = join(root, 'node_modules/@react-native/codegen/lib/parsers');
  const { FlowParser } = require(join(parsers, 'flow/parser'));
  const { TypeScriptParser } = require(join(parsers, 'typescript/parser'));
  const [flow, typescript] = [new FlowParser(), new TypeScriptParser()];
  const otherSystem = platform === 'ios' ? /Android(NativeComponent)?\.\w+$/ : /IOS(NativeComponent)?\.\w+$/;
  const folders = packages.flatMap((folder) => {
    const { codegenConfig } = JSON.parse(read(join(folder, 'package.json')));
    return codegenConfig?.jsSrcsDir ? join(folder, codegenConfig.jsSrcsDir) : [];
  });
  const modules = {};
  const views = {};
  for (const folder of [join(root, 'node_modules/react-native/src/private'), ...folders]) {
    for (const file of filesIn(folder, /((^|[\\/])Native\w+|NativeComponent)\.(js|ts|tsx)$/)) {
      const source = read(file);
      if (otherSystem.test(file) || !/TurboModuleRegistry|codegenNativeComponent</.test(source)) continue;
      const asked = /TurboModuleRegistry[\s.]+get\w*(?:<\w+>)?\(\s*['"](\w+)/.exec(source)?.[1];
      const declared = (file.endsWith('.js') ? flow : typescript).parseString(source, file);
      for (const [name, { type, spec, components }] of Object.entries(declared.modules)) {
        if (type === 'NativeModule') {
          const methods = spec.methods.map(({ name: method, typeAnnotation }) => [method, typeAnnotation]);
          modules[asked ?? name] = Object.fromEntries(methods);
        }
        for (const [view, { props }] of Object.entries(components ?? {})) {
          views[view] = Object.fromEntries(
            props.map((prop) => [prop.name, VIEW_KINDS[prop.typeAnnotation.type]]).filter(([, kind]) => kind),
          );
        }
      }
    }
  }
  return { modules, views };
}

/** The properties of Android's own views that have to be a number or a boolean. */
function readAndroidViews(root) {
  const folder = join(root, 'node_modules/react-native/ReactAndroid/src/main/java/com/facebook/react');
  const names = Object.fromEntries(
    [...read(join(folder, 'uimanager/ViewProps.kt')).matchAll(/const val (\w+): String = "(\w+)"/g)].map(
      ([, constant, name]) => [constant, name],
    ),
  );
  const propsIn = (file) => {
    const found = {};
    const setter =
      /@ReactProp\(\s*(?:name\s*=\s*)?(?:"(\w+)"|ViewProps\.(\w+))[^)]*\)[^(]*\(\s*[^,]+,\s*([^)]+)\)/g;
    for (const [, name, constant, given] of read(file).matchAll(setter)) {
      const kind = /\b(float|double|int|boolean)\b/i.exec(given)?.[1].toLowerCase();
      if (kind && !/Color|Dynamic/.test(given))
        found[name ?? names[constant]] = kind === 'boolean' ? kind : 'number';
    }
    return found;
  };
  const all = propsIn(join(folder, 'uimanager/BaseViewManager.java'));
  return { all, View: { ...all, ...propsIn(join(folder, 'views/view/ReactViewManager.kt')) } };
}

/** Modules without a declaration. Their methods are found in their own sources. */
function readOlder(packages, platform) {
  const found = {};
  for (const folder of packages) {
    if (/[\\/](react-native|expo[\w-]*)$/.test(folder)) continue;
    for (const file of filesIn(join(folder, platform), platform === 'android' ? /\.(java|kt)$/ : /\.mm?$/)) {
      const source = read(file);
      const name =
        platform === 'android'
          ? /getName\(\)[^{]*\{\s*return\s+"?([\w.]+)"?/.exec(source)?.[1]
          : /RCT_EXPORT_MODULE\(/.test(source) &&
            (/RCT_EXPORT_MODULE\(\s*(\w+)\s*\)/.exec(source) ?? /@implementation (\w+)/.exec(source))?.[1];
      if (!name) continue;
      const constant = new RegExp(`String ${name} = "(\\w+)"`).exec(source)?.[1];
      const method = platform === 'android' ? /@ReactMethod[^;{]*?\b(?!ReactMethod)(\w+)\s*\(/g : /RCT_EXPORT_METHOD\(\s*(\w+)/g; // prettier-ignore
      const methods = [...source.matchAll(method)].map((match) => match[1]);
      found[constant ?? name] = ['addListener', 'removeListeners', ...methods];
    }
  }
  return found;
}

const MEMBER =
  /(?:^|[^A-Za-z.])(Name|AsyncFunction|Function|StaticFunction|StaticAsyncFunction|Constant|Constants|Property|Events|Prop|Class|View)(?:<[^(]*?>)?\(\s*([^)]*)/g;

/** Reads a Kotlin or Swift file in which modules tell Expo what they have. */
function readExpoFile(source) {
  const modules = [];
  let module;
  let scope;
  for (const match of source.matchAll(MEMBER)) {
    const [, kind, given] = match;
    // A line that is indented like the module's name belongs to the module, even after a view or a class.
    const line = source.slice(source.lastIndexOf('\n', match.index + 1) + 1);
    const indent = line.length - line.trimStart().length;
    if (module && indent <= module.indent) scope = module;
    const names = [...given.matchAll(/"([^"]+)"/g)].map(([, name]) => name);
    if (kind === 'Name' && scope?.isView && !scope.name) [scope.name] = names;
    else if (kind === 'Name' && names[0]) {
      scope = module = { name: names[0], indent, members: {}, classes: {}, views: [] };
      modules.push(module);
    } else if (!module) continue;
    else if (kind === 'View')
      module.views.push((scope = { isView: true, members: {}, props: [], events: [] }));
    else if (kind === 'Class') {
      const name = names[0] ?? /(\w+)(::class|\.self)/.exec(given)?.[1];
      if (name) module.classes[name] = scope = { members: {} };
    } else if (kind === 'Prop') scope.props?.push(names[0]);
    else if (kind === 'Events') scope.events?.push(...names);
    else for (const name of kind === 'Constants' ? names : names.slice(0, 1)) scope.members[name] = kind;
  }
  return modules;
}

/** Reads a file in which a module marks what it has, the newer way of telling Expo. */
function readMarkedFile(source) {
  const name = /@ExpoModule\("(\w+)"\)/.exec(source)?.[1];
  if (!name) return [];
  const members = {};
  for (const match of source.matchAll(/@JS\b[^{]*?\b(suspend\s+)?(fun|func|val|var)\s+(\w+)/g)) {
    const [found, suspended, kind, member] = match;
    const isAsync = suspended || /^[^{]*\)\s*async\b/.test(source.slice(match.index + found.length));
    members[member] = kind.startsWith('va') ? 'Constant' : isAsync ? 'AsyncFunction' : 'Function';
  }
  return [{ name, members, classes: {}, views: [] }];
}

function readExpo(packages, platform) {
  const found = {};
  for (const folder of packages.filter((one) => /[\\/]expo[\w-]*$/.test(one))) {
    for (const file of filesIn(join(folder, platform), platform === 'android' ? /\.kt$/ : /\.swift$/)) {
      let source = read(file);
      for (const [, name, value] of source.matchAll(/const val (\w+) = "(\w+)"/g)) {
        source = source.replace(`Name(${name})`, `Name("${value}")`);
      }
      for (const module of [...readExpoFile(source), ...readMarkedFile(source)]) found[module.name] = module;
    }
  }
  return found;
}

/**
 * Which pushes the app's own service on Android hands to the app's code although they have a notice, read from the Kotlin
 * that is written for it.
 */
function readOwnService() {
  const service = pushService('app', {});
  const [, name, field, value] =
    /fun (\w+)\(intent: Intent\) \{[^}]*getString\("(\w+)"\) != "(\w+)"\) return\s+FirebaseMessagingDelegate\.runTaskManagerTasks/.exec(
      service,
    ) ?? [];
  const isCalled = Boolean(name) && service.includes(`    ${name}(intent)\n`);
  return (data) => isCalled && data[field] === value;
}

exports.readDefinitions = (root, platform) => {
  const packages = packagesIn(root);
  const { modules, views } = readDeclared(root, packages, platform);
  const android = platform === 'android' ? readAndroidViews(root) : undefined;
  const typesOf = ([name, props]) => [name, { ...android.all, ...props }];
  return {
    modules,
    older: readOlder(packages, platform),
    expo: readExpo(packages, platform),
    wakesDespiteNotice: readOwnService(),
    viewTypes: android
      ? { ...Object.fromEntries(Object.entries(views).map(typesOf)), View: android.View }
      : {},
  };
};
