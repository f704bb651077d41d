import { constants, nativeModule } from '../android/modules';
import { boxOf, fire, nativeView } from '../android/screen';

nativeModule('RNCSafeAreaContext', constants({}));
nativeView('RNCSafeAreaProvider', (node) =>
  fire(node, 'topInsetsChange', { insets: { top: 24, right: 0, bottom: 24, left: 0 }, frame: boxOf(node) }),
);
