import { postAuth } from '../kit/postAuth';

export const sendEmailCode = (email: string) => postAuth('/apis/auth/email/send-code', { email });

export const verifyEmailCode = (email: string, code: string) =>
  postAuth('/apis/auth/email/verify-code', { email, code });

export const sendMobileCode = (mobileno: string) => postAuth('/apis/auth/mobile_register', { mobileno });

export const verifyMobileCode = (mobileno: string, otpcode: string) =>
  postAuth('/apis/auth/verify_mobile', { mobileno, otpcode });

interface AccountDetails {
  password: string;
  /** "YYYY-MM-DD" */
  dateofbirth: string;
  name: string;
  regtype: string | null;
  fcmtoken: string | null;
  location: unknown;
}

export const registerByEmail = (details: AccountDetails, email: string, emailProof: string | null) =>
  postAuth('/apis/auth/update_dateofbirthemail', { ...details, email, emailProof });

/** Whoever came by mobile number has confirmed it, and holds a session since. */
export const registerByMobile = (details: AccountDetails, mobileno: string) =>
  postAuth('/apis/auth/update_dateofbirth', { ...details, mobileno }, { bearer: true });

export const saveInterests = (id: string, topics: string[]) =>
  postAuth('/apis/auth/update-interest', { id, interest: JSON.stringify(topics) }, { bearer: true });
