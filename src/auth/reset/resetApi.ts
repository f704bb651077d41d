import { postAuth } from '../kit/postAuth';

export const sendResetCode = (email: string) => postAuth('/apis/auth/password/forgot', { email });

export const resetPassword = (email: string, code: string, password: string) =>
  postAuth('/apis/auth/password/reset', { email, code, password });
