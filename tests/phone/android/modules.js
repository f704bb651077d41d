// What a fake is made of. A module or method that no fake gives is missing, as on a phone that was built without it.
import { record, settings } from './bridge';

const modules = {};
const expoModules = {};

function add(table, name, module) {
  if (name in table) throw new Error(`The native module ${name} is faked twice`);
  if (!settings.without.includes(name)) table[name] = module;
}

/** A module of React Native's kind, by the name that its `Native….ts` asks for. */
export const nativeModule = (name, members) => add(modules, name, members);

/** A module of Expo's kind, by the name in `requireNativeModule`. It sends its events with `emit`. */
export function expoModule(name, members) {
  const module = Object.assign(new EventEmitter(), members);
  add(expoModules, name, module);
  return module;
}

/** One member for each of the names, which are separated by spaces. */
export const each = (names, make) =>
  Object.fromEntries(
    names
      .trim()
      .split(/\s+/)
      .map((name) => [name, make(name)]),
  );

/** Methods that do nothing. */
export const silent = (names) => each(names, () => () => {});

/** Methods that succeed, and that a test finds in `phone.called(name)`. */
export const recorded = (names) =>
  each(
    names,
    (name) =>
      async (...args) =>
        record(name, ...args),
  );

export const constants = (values) => ({ ...values, getConstants: () => values });

/** What a module needs for a `NativeEventEmitter`. */
export const emitter = silent('addListener removeListeners');

class EventEmitter {
  addListener(name, listener) {
    const listeners = ((this.listeners ??= {})[name] ??= new Set()).add(listener);
    return { remove: () => listeners.delete(listener) };
  }

  emit(name, value) {
    this.listeners?.[name]?.forEach((listener) => listener(value));
  }
}

/** The base of Expo's native objects: players, pictures, files. */
export class SharedObject extends EventEmitter {
  release() {
    this.released = true;
  }
}

globalThis.nativeModuleProxy = modules;
globalThis.expo = {
  EventEmitter,
  SharedObject,
  NativeModule: EventEmitter,
  SharedRef: SharedObject,
  modules: expoModules,
  getViewConfig: () => ({ validAttributes: { source: true, matrix: true }, directEventTypes: {} }),
};
