/** The home is the social timeline, whatever the hub's switch says. */
export const HOME_ROUTE = 'HomeDodovu';
export const HOME_RESET: { index: number; routes: { name: typeof HOME_ROUTE }[] } = {
  index: 0,
  routes: [{ name: HOME_ROUTE }],
};

/** The shop and the food room load their carts at the start only when the module hub is open. */
export const HUB_ENABLED: boolean = false;

/** Here a back control with nothing beneath does nothing, where elsewhere it leads home. */
export const SIGN_IN_ROUTES: ReadonlySet<string> = new Set([
  'FirstScreen',
  'AuthScreen',
  'MainProfile',
  'Signupwithmobile',
  'OtpScreen',
  'ConfirmEmail',
  'ForgotPasswordScreen',
  'YourInterestScreen',
  'StepOne',
  'StepTwo',
  'StepThree',
  'StepFour',
  'StepFive',
]);
