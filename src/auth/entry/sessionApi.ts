import { apiClient } from '#/core/net/apiClient';
import { direct } from '#/core/net/direct';

/** Each way in sets only its own fields. */
export interface LoginArgs {
  /** An e-mail address in lower case, or a mobile number with "+971". */
  email?: string;
  password?: string;
  challengeToken?: string;
  code?: string;
  /** From Google. */
  idToken?: string;
  /** Shown on another phone of the same account. */
  linkCode?: string;
}

export function requestLogin({ email, password, challengeToken, code, idToken, linkCode }: LoginArgs) {
  const post = (path: string, body: object) => direct(path, { body, device: true });
  if (linkCode) return post('/apis/auth/link-device', { code: linkCode });
  if (challengeToken) return post('/apis/auth/2fa/verify', { challengeToken, code });
  // A refused sign-in must come back as what it is, not as the end of a session.
  if (idToken) return apiClient.post('/apis/auth/google-login', { idToken }, { skipAuthRefresh: true });
  return post('/apis/auth/login', { email, password });
}

export const checkEmail = (email: string) => direct('/apis/auth/checkEmail', { body: { email } });

export interface ProfileUpdate {
  id: string;
  email: string;
  name: string;
  bio: string;
  mobileno: string;
}

export const editProfile = ({ id, email, name, bio, mobileno }: ProfileUpdate) =>
  apiClient.post('/apis/auth/editProfile', { id, email, name, bio, mobileno });
