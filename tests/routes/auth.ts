import type { Visits } from './visit';

const password = 'Dunes2026!';

export const visits: Visits = {
  FirstScreen: { as: null, presses: [['Next', 'Next']] },
  AuthScreen: { as: null, presses: [['Language']] },
  Signupwithmobile: { as: null },
  OtpScreen: { as: null, params: () => ({ mobileno: '+971501234567' }) },
  ConfirmEmail: { as: null, params: () => ({ email: 'noor.alhashimi@plendi.example' }) },
  LinkDeviceScreen: { as: null },
  ForgotPasswordScreen: { as: null, params: (world) => ({ email: world.people[0].email }) },
  StepOne: { as: null },
  StepTwo: { as: null },
  StepThree: { as: null, params: () => ({ password }) },
  StepFour: { as: null, params: () => ({ password }), presses: [['Birthday', 'Confirm']] },
  StepFive: { as: null, params: (world) => ({ email: world.people[0].email }) },
  TwoFactor: { presses: [['Set up authenticator']] },
  DeleteAccount: { presses: [['Delete account']] },
  LinkedDevices: { presses: [['Link a device']] },
};
