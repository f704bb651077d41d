import type { Visits } from './visit';

export const visits: Visits = {
  OtpScreen: { params: () => ({ mobileno: '+971501234567' }) },
  StepThree: { params: () => ({ password: 'Dunes2026!' }) },
  StepFour: { params: () => ({ password: 'Dunes2026!' }) },
};
