import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { resetToHome } from '#/core/navigation/navigationRef';
import { stackRules } from '#/core/navigation/stackRules';
import { withDodovuFooter } from '#/shell/DodovuBar';
import { ErrorBoundary } from '#/ui/ErrorBoundary';
import { ScreenHeader } from '#/ui/ScreenHeader';
import { routes } from './rooms';
import { screenFile } from './screenFile';

const screens = routes.map(({ name, screen, bar, id, options }) => {
  const component = screenFile(screen);
  const getId =
    id === undefined
      ? undefined
      : ({ params }: { params?: object }) => (params as Record<string, string> | undefined)?.[id];
  return { name, options, getId, component: bar ? withDodovuFooter(component) : component };
});

const Stack = createNativeStackNavigator();

/** The app's one stack: every screen of every room, each in an error boundary of its own. */
export function StackNavigator() {
  return (
    <Stack.Navigator
      initialRouteName="FirstScreen"
      UNSTABLE_router={stackRules}
      screenOptions={{
        headerShown: false,
        // Clock and battery are the screens' matter: iOS 27 no longer listens to React Native's StatusBar.
        statusBarStyle: 'light',
        // From iOS 26 on a swipe to the right would close the screen wherever it began: on a message, a photo or a story.
        fullScreenGestureEnabled: false,
        header: ({ options, route }) => (
          <ScreenHeader title={options.title ?? route.name} titleStyle={options.headerTitleStyle} />
        ),
      }}
      screenLayout={({ children, navigation }) => {
        const onBack = () => {
          if (!navigation.canGoBack()) return false;
          navigation.goBack();
          return true;
        };
        return (
          <ErrorBoundary onBack={onBack} onHome={resetToHome}>
            {children}
          </ErrorBoundary>
        );
      }}
    >
      {screens.map(({ name, component, getId, options }) => (
        <Stack.Screen key={name} name={name} component={component} getId={getId} options={options} />
      ))}
    </Stack.Navigator>
  );
}
