import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FirstScreen: undefined;
      AuthScreen: { identifier?: string } | undefined;
      Signupwithmobile: object | undefined;
      OtpScreen: object | undefined;
      ConfirmEmail: object | undefined;
      LinkDeviceScreen: object | undefined;
      ForgotPasswordScreen: object | undefined;
      YourInterestScreen: object | undefined;
      StepOne: object | undefined;
      StepTwo: object | undefined;
      StepThree: object | undefined;
      StepFour: object | undefined;
      StepFive: object | undefined;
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
  { name: 'Signupwithmobile', screen: placeholder },
  { name: 'OtpScreen', screen: placeholder },
  { name: 'ConfirmEmail', screen: placeholder },
  { name: 'LinkDeviceScreen', screen: placeholder },
  { name: 'ForgotPasswordScreen', screen: placeholder },
  { name: 'YourInterestScreen', screen: placeholder },
  { name: 'StepOne', screen: placeholder },
  { name: 'StepTwo', screen: placeholder },
  { name: 'StepThree', screen: placeholder },
  { name: 'StepFour', screen: placeholder },
  { name: 'StepFive', screen: placeholder },
  { name: 'TwoFactor', screen: placeholder },
  { name: 'LoginActivity', screen: placeholder },
  { name: 'ScanNumber', screen: placeholder },
  { name: 'LinkedDevices', screen: placeholder, options: { headerShown: true, title: 'Linked devices' } },
  { name: 'DeleteAccount', screen: placeholder },
];
