import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { compileFunction, createContext, runInContext } from 'node:vm';
import { ModuleKind, ScriptTarget, transpile } from 'typescript';

const PHONE = join(__dirname, '..');
const OPTIONS = { allowJs: true, module: ModuleKind.CommonJS, target: ScriptTarget.ES2022 };

interface AppParts {
  AppRegistry: {
    runApplication(name: string, how: object): void;
    startHeadlessTask(id: number, name: string, data: object): void;
  };
  RCTDeviceEventEmitter: { emit(event: string, content: object): void };
}

/** An engine with nothing in it of Node's; it reports the errors that end an app, and those that are only logged. */
export function createEngine(onError: (error: unknown) => void) {
  const parts = {} as { [Name in keyof AppParts]: () => AppParts[Name] };
  const engine = createContext({
    atob,
    btoa,
    performance,
    queueMicrotask,
    setInterval,
    clearInterval,
    setTimeout,
    clearTimeout,
    requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    TextDecoder,
    TextEncoder,
    nativeLoggingHook() {},
    RN$Bridgeless: true,
    RN$handleException(error: unknown) {
      onError(error);
      return true;
    },
    RN$registerCallableModule(name: keyof AppParts, get: () => never) {
      parts[name] = get;
    },
  });
  runInContext('var global = globalThis, window = globalThis;', engine);

  /** In place of the package, what the app's script has of it. */
  const reactNative = {
    get AppRegistry() {
      return parts.AppRegistry();
    },
    get DeviceEventEmitter() {
      return parts.RCTDeviceEventEmitter();
    },
  };
  const modules: Record<string, { exports: unknown }> = {};

  /** What stands in for the phone runs in the engine, too: the app would take objects from elsewhere for odd ones. */
  function load(file: string) {
    const known = modules[file];
    if (known) return known.exports;
    const module = { exports: runInContext('({})', engine) };
    modules[file] = module;

    const { resolve } = createRequire(file);
    function requireFrom(name: string) {
      if (name === 'react-native') return reactNative;
      const path = resolve(name);
      return path.startsWith(PHONE) || path.includes('node_modules') ? load(path) : require(path);
    }
    const source = readFileSync(file, 'utf8');
    const code = file.endsWith('.json') ? `module.exports = ${source}` : transpile(source, OPTIONS, file);
    const scope = {
      require: requireFrom,
      module,
      exports: module.exports,
      __dirname: dirname(file),
      process,
      Buffer,
    };
    compileFunction(code, Object.keys(scope), { parsingContext: engine, filename: file })(
      ...Object.values(scope),
    );
    return module.exports;
  }

  return {
    load: <Exports>(file: string) => load(join(__dirname, file)) as Exports,
    startApp(script: string) {
      runInContext(readFileSync(script, 'utf8'), engine, { filename: script });
      parts.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
    },
  };
}
