import { resetToHome } from '#/core/navigation/navigationRef';
import { useAppDispatch } from '#/core/store';
import { t } from '#/i18n/t';
import { type LoginFailure, loginUser } from '../session';
import type { LoginArgs } from './sessionApi';

/**
 * Signs in and goes home, also when the screen has been closed meanwhile. Resolves to the failure, if there was one. An
 * account that wants a second step hands its challenge to `onChallenge` instead.
 */
export function useSignIn(onChallenge: (challengeToken: string) => void) {
  const dispatch = useAppDispatch();
  return async (args: LoginArgs): Promise<LoginFailure | undefined> => {
    const outcome = await dispatch(loginUser(args));
    if (loginUser.rejected.match(outcome)) return outcome.payload ?? { message: '' };
    const { challengeToken, twoFactorRequired, token } = outcome.payload;
    if (twoFactorRequired && challengeToken) onChallenge(challengeToken);
    else if (token) resetToHome();
  };
}

/** What to show for a refused password or code. */
export function describeLoginFailure({ message, attemptsLeft }: LoginFailure, wrongPassword: string) {
  if (/invalid email or password/i.test(message)) return wrongPassword;
  const text = t(message || 'Could not sign in. Please try again.');
  return attemptsLeft === undefined ? text : `${text} ${t('({{left}} attempts left)', { left: attemptsLeft })}`;
}
