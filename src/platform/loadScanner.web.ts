import type { loadScanner as phone } from './loadScanner';

export const loadScanner: typeof phone = () => import('./scanner');
