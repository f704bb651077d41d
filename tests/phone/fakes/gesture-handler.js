import { nativeModule, silent } from '../android/modules';

// No gesture ever fires: drag and pinch in a browser.
nativeModule('RNGestureHandlerModule', {
  ...silent(`handleSetJSResponder handleClearJSResponder createGestureHandler attachGestureHandler updateGestureHandler
    dropGestureHandler flushOperations`),
  install: () => true,
});
