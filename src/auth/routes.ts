import type { RouteRow } from '#/core/navigation/route';
import type { SessionUser } from '#/core/session/storedUser';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FirstScreen: undefined;
      AuthScreen: { identifier?: string } | undefined;
      Signupwithmobile: { mobileno?: string } | undefined;
      OtpScreen: { mobileno: string; retryAfter?: number };
      ConfirmEmail: { email?: string; retryAfter?: number };
      LinkDeviceScreen: undefined;
      ForgotPasswordScreen: { email?: string } | undefined;
      YourInterestScreen: undefined;
      StepOne: undefined;
      StepTwo: undefined;
      StepThree: { password: string };
      StepFour: { password: string };
      StepFive: { email?: string } | undefined;
      TwoFactor: undefined;
      LoginActivity: undefined;
      ScanNumber: { userid?: string; userinfo?: SessionUser } | undefined;
      LinkedDevices: undefined;
      DeleteAccount: undefined;
    }
  }
}

export const routes: RouteRow[] = [
  { name: 'FirstScreen', screen: () => import('./intro/FirstScreen') },
  // Its form itself says when to wait, so that a language chosen there comes at once.
  { name: 'AuthScreen', screen: () => import('./entry/AuthScreen') },
  { name: 'Signupwithmobile', screen: () => import('./signup/SignupWithMobile'), keep: true },
  { name: 'OtpScreen', screen: () => import('./signup/OtpScreen'), keep: true },
  { name: 'ConfirmEmail', screen: () => import('./signup/ConfirmEmailScreen'), keep: true },
  { name: 'LinkDeviceScreen', screen: () => import('./security/link/LinkDeviceScreen'), keep: true },
  { name: 'ForgotPasswordScreen', screen: () => import('./reset/ForgotPasswordScreen'), keep: true },
  { name: 'YourInterestScreen', screen: () => import('./signup/YourInterestScreen'), keep: true },
  { name: 'StepOne', screen: () => import('./signup/StepOne'), keep: true },
  { name: 'StepTwo', screen: () => import('./signup/StepTwo'), keep: true },
  { name: 'StepThree', screen: () => import('./signup/StepThree'), keep: true },
  { name: 'StepFour', screen: () => import('./signup/StepFour'), keep: true },
  { name: 'StepFive', screen: () => import('./entry/StepFive'), keep: true },
  { name: 'TwoFactor', screen: () => import('./security/twoFactor/TwoFactor'), keep: true },
  { name: 'LoginActivity', screen: () => import('./security/devices/LoginActivity') },
  { name: 'ScanNumber', screen: () => import('./security/link/ScanNumber') },
  {
    name: 'LinkedDevices',
    screen: () => import('./security/devices/LinkedDevices'),
    keep: true,
    options: { headerShown: true, title: 'Linked devices' },
  },
  { name: 'DeleteAccount', screen: () => import('./security/leave/DeleteAccount'), keep: true },
];
