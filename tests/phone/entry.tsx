// The app's own entry, and a way for tests to reach single files in the same bundle. None runs before it is asked for.
import '../../index';
import { AppRegistry } from 'react-native';

/** Metro's way to take in a whole folder. */
declare const require: {
  context: (folder: string, deep: boolean, files: RegExp) => { (file: string): any; keys: () => string[] };
};

const folders = {
  platform: require.context('../../src/platform', false, /^\.\/\w+\.tsx?$/),
  fixtures: require.context('./fixtures', false, /\.tsx?$/),
};

/** By folder and name without its ending: "platform/Video", "fixtures/upload". */
function appFile(path: string) {
  const [folder, name] = path.split('/') as [keyof typeof folders, string];
  const file = folders[folder].keys().find((key) => key.startsWith(`./${name}.`));
  if (!file) throw new Error(`There is no ${path}`);
  return folders[folder](file);
}

function Alone({ file, name, props }: { file: string; name: string; props: object }) {
  const Component = appFile(file)[name];
  return <Component {...props} />;
}

AppRegistry.registerComponent('alone', () => Alone);
Object.assign(globalThis, { appFile });
