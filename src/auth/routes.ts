import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FirstScreen: undefined;
      AuthScreen: { identifier?: string } | undefined;
      Signupwithmobile: { mobileno?: string } | undefined;
      OtpScreen: { mobileno: string; retryAfter?: number };
      ConfirmEmail: { email?: string; retryAfter?: number };
      LinkDeviceScreen: object | undefined;
      ForgotPasswordScreen: { email?: string } | undefined;
      YourInterestScreen: undefined;
      StepOne: undefined;
      StepTwo: undefined;
      StepThree: { password: string };
      StepFour: { password: string };
      StepFive: { email?: string } | undefined;
      TwoFactor: object | undefined;
      LoginActivity: object | undefined;
      ScanNumber: object | undefined;
      LinkedDevices: object | undefined;
      DeleteAccount: object | undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'FirstScreen', screen: () => import('./intro/FirstScreen') },
  { name: 'AuthScreen', screen: () => import('./entry/AuthScreen') },
  { name: 'Signupwithmobile', screen: () => import('./signup/SignupWithMobile') },
  { name: 'OtpScreen', screen: () => import('./signup/OtpScreen') },
  { name: 'ConfirmEmail', screen: () => import('./signup/ConfirmEmailScreen') },
  { name: 'LinkDeviceScreen', screen: placeholder },
  { name: 'ForgotPasswordScreen', screen: () => import('./reset/ForgotPasswordScreen') },
  { name: 'YourInterestScreen', screen: () => import('./signup/YourInterestScreen') },
  { name: 'StepOne', screen: () => import('./signup/StepOne') },
  { name: 'StepTwo', screen: () => import('./signup/StepTwo') },
  { name: 'StepThree', screen: () => import('./signup/StepThree') },
  { name: 'StepFour', screen: () => import('./signup/StepFour') },
  { name: 'StepFive', screen: () => import('./entry/StepFive') },
  { name: 'TwoFactor', screen: placeholder },
  { name: 'LoginActivity', screen: placeholder },
  { name: 'ScanNumber', screen: placeholder },
  { name: 'LinkedDevices', screen: placeholder, options: { headerShown: true, title: 'Linked devices' } },
  { name: 'DeleteAccount', screen: placeholder },
];
