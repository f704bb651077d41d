import { TurboModuleRegistry } from 'react-native';

/** The camera's code, or a rejection in a build without its native half, where loading it would be a fatal error. */
export const loadScanner = () =>
  TurboModuleRegistry.get('NitroModules') ? import('./scanner') : Promise.reject(new Error('No camera in this build'));
