import type { RouteRow } from '#/core/navigation/route';
import type { SessionUser } from '#/core/session/storedUser';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FirstScreen: undefined;
      AuthScreen: { identifier?: string } | undefined;
      Signupwithmobile: object | undefined;
      OtpScreen: object | undefined;
      ConfirmEmail: object | undefined;
      LinkDeviceScreen: undefined;
      ForgotPasswordScreen: object | undefined;
      YourInterestScreen: object | undefined;
      StepOne: object | undefined;
      StepTwo: object | undefined;
      StepThree: object | undefined;
      StepFour: object | undefined;
      StepFive: object | undefined;
      TwoFactor: undefined;
      LoginActivity: undefined;
      ScanNumber: { userid?: string; userinfo?: SessionUser } | undefined;
      LinkedDevices: undefined;
      DeleteAccount: undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'FirstScreen', screen: () => import('./intro/FirstScreen') },
  { name: 'AuthScreen', screen: () => import('./entry/AuthScreen') },
  { name: 'Signupwithmobile', screen: placeholder },
  { name: 'OtpScreen', screen: placeholder },
  { name: 'ConfirmEmail', screen: placeholder },
  { name: 'LinkDeviceScreen', screen: () => import('./security/link/LinkDeviceScreen'), keep: true },
  { name: 'ForgotPasswordScreen', screen: placeholder },
  { name: 'YourInterestScreen', screen: placeholder },
  { name: 'StepOne', screen: placeholder },
  { name: 'StepTwo', screen: placeholder },
  { name: 'StepThree', screen: placeholder },
  { name: 'StepFour', screen: placeholder },
  { name: 'StepFive', screen: placeholder },
  { name: 'TwoFactor', screen: () => import('./security/twoFactor/TwoFactor'), keep: true },
  { name: 'LoginActivity', screen: () => import('./security/devices/LoginActivity') },
  { name: 'ScanNumber', screen: () => import('./security/link/ScanNumber') },
  {
    name: 'LinkedDevices',
    screen: () => import('./security/devices/LinkedDevices'),
    keep: true,
    options: { headerShown: true, title: 'Linked devices' },
  },
  { name: 'DeleteAccount', screen: () => import('./security/DeleteAccount'), keep: true },
];
