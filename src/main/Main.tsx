import { NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { create } from 'zustand';
import { address } from '#/core/navigation/address';
import { trackRoute } from '#/core/navigation/currentRoute';
import { handleUnhandledAction, navigationRef } from '#/core/navigation/navigationRef';
import { logFailure } from '#/core/net/errors';
import { openLaunch } from '#/core/notifications/press';
import { queryClient } from '#/core/query';
import { SocketProvider } from '#/core/realtime/SocketProvider';
import { UserProvider } from '#/core/session/UserProvider';
import { appStore } from '#/core/store';
import { NightModeProvider } from '#/core/theme/NightModeProvider';
import '#/dodovu/feed/earlyPage';
import { CartProviderFood } from '#/food/CartProviderFood';
import { TranslationProvider } from '#/i18n/TranslationProvider';
import { direction } from '#/platform/direction';
import { CartProvider } from '#/shop/CartProvider';
import { AlertHost } from '#/ui/AlertHost';
import { ErrorBoundary } from '#/ui/ErrorBoundary';
import { NotificationHost } from '#/ui/NotificationHost';
import { ToastHost } from '#/ui/ToastHost';
import { App } from './App';
import { initialState, offerRouteOpener } from './routeOpener';
import './slices';

/** The windows that the phone has begun and not ended, the oldest first. */
const useWindows = create<object[]>(() => []);

/** Milliseconds. An iPhone may never end a window that lay under a sheet: it is emptied then. */
const LONGEST_END = 1000;

/**
 * The whole app. Night mode and language draw everything inside them anew when they change; the stack of screens
 * outlives that, as the navigation container stands outside.
 */
export function Main() {
  const [mine] = useState(() => ({}));
  const first = useWindows(([oldest]) => oldest);
  // Android begins the next window before it ends the last one, which would then take along what both of them use.
  useLayoutEffect(() => {
    useWindows.setState((begun) => [...begun, mine], true);
    const timer = setTimeout(() => useWindows.setState((begun) => begun.slice(begun.indexOf(mine)), true), LONGEST_END);
    return () => {
      clearTimeout(timer);
      useWindows.setState((begun) => begun.filter((window) => window !== mine), true);
    };
  }, [mine]);
  if (first !== mine) return null;
  return (
    <View {...direction.root} style={{ flex: 1 }}>
      <SafeAreaProvider>
        <ErrorBoundary>
          <NavigationContainer
            ref={navigationRef}
            linking={address}
            initialState={initialState}
            direction={direction.isRTL ? 'rtl' : 'ltr'}
            documentTitle={{ formatter: () => 'Plendi' }}
            onReady={() => {
              trackRoute();
              offerRouteOpener();
              openLaunch().catch((error) => logFailure('Launch', error));
            }}
            onStateChange={trackRoute}
            onUnhandledAction={handleUnhandledAction}
          >
            <NightModeProvider>
              <Provider store={appStore}>
                <QueryClientProvider client={queryClient}>
                  <TranslationProvider>
                    <UserProvider>
                      <SocketProvider>
                        <CartProvider>
                          <CartProviderFood>
                            <App />
                          </CartProviderFood>
                        </CartProvider>
                      </SocketProvider>
                    </UserProvider>
                  </TranslationProvider>
                </QueryClientProvider>
              </Provider>
            </NightModeProvider>
          </NavigationContainer>
          <NotificationHost />
          <AlertHost />
          <ToastHost />
        </ErrorBoundary>
      </SafeAreaProvider>
    </View>
  );
}
