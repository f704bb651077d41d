/** What differs between a developer's build and the shipped app. */
interface LocalSettings {
  USE_LOCAL_SERVER: unknown;
  /** Where a phone finds the local server: this is Android's emulator's name for the computer that it runs on. */
  LOCAL_SERVER: string;
  /** A second origin for uploads, to see the media host's part played; the local server itself where it is missing. */
  LOCAL_MEDIA?: string;
  AGORA_APP_ID: string;
  /** The parts of the app that are open to users; see `core/modules.ts` for their keys. */
  MODULES: string[];
}

declare global {
  /** Set by the local server's page and by the tests, before the app loads. */
  var plendiSettings: Partial<LocalSettings> | undefined;
}

export const localSettings: LocalSettings = {
  USE_LOCAL_SERVER: false,
  LOCAL_SERVER: 'http://10.0.2.2:4100',
  AGORA_APP_ID: '00000000000000000000000000000000',
  MODULES: ['home_Dodovu'],
  ...globalThis.plendiSettings,
};
