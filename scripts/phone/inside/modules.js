/**
 * Native modules of React Native and of libraries. Each has what its own package declares for this system.
 * Those that nothing here depends on return nothing.
 */
module.exports = ({ definitions, known, note }) => {
  const KINDS = {
    StringTypeAnnotation: 'string',
    NumberTypeAnnotation: 'number',
    DoubleTypeAnnotation: 'number',
    FloatTypeAnnotation: 'number',
    Int32TypeAnnotation: 'number',
    BooleanTypeAnnotation: 'boolean',
    FunctionTypeAnnotation: 'function',
  };
  const plain = (type) => (type.type === 'NullableTypeAnnotation' ? type.typeAnnotation : type);

  /** The native code that React Native generates refuses arguments of another type. */
  function checked(name, { params = [] }, work) {
    return (...given) => {
      params.forEach(({ name: param, optional, typeAnnotation }, index) => {
        const value = given[index];
        const kind = KINDS[plain(typeAnnotation).type];
        const isMissing = value === undefined || value === null;
        const mayMiss = optional || typeAnnotation.type === 'NullableTypeAnnotation';
        if (isMissing ? !mayMiss : kind && typeof value !== kind) {
          throw new TypeError(
            `${name}: ${param} is ${isMissing ? value : `a ${typeof value}`}, not a ${kind}`,
          );
        }
      });
      return work(...given);
    };
  }

  function build(name) {
    const own = known[name] ?? {};
    const declared = definitions.modules[name];
    if (!declared) {
      const methods = definitions.older[name];
      if (!methods) return known[name];
      return Object.fromEntries(methods.map((method) => [method, own[method] ?? (async () => null)]));
    }
    const module = {};
    for (const method in declared) {
      const type = plain(declared[method]);
      const gives = type.returnTypeAnnotation?.type;
      const silent = () => {
        if (gives === 'PromiseTypeAnnotation') return Promise.resolve(null);
        return method === 'getConstants' ? {} : undefined;
      };
      module[method] = checked(`${name}.${method}`, type, own[method] ?? silent);
    }
    return module;
  }

  const built = new Map();
  function find(name) {
    if (typeof name !== 'string') return undefined;
    if (!built.has(name)) {
      built.set(name, build(name));
      if (!built.get(name)) note('debug', [`no module ${name}`]);
    }
    return built.get(name);
  }
  globalThis.nativeModuleProxy = new Proxy(
    {},
    { get: (_, name) => find(name), has: (_, name) => !!find(name) },
  );
};
