import '#/core/element/elements';
// In a browser this prepares the page for React Native's styles.
import '#/platform/direction';
import '#/main/rewrites';
import '#/main/background';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { Main } from '#/main/Main';
import '#/main/firstFile';

AppRegistry.registerComponent('plendiapp', () => Main);
// The name that the native project and the browser's page start.
registerRootComponent(Main);
