import type { direction as phone } from './direction';

const DIRECTION = 'direction';
const isRTL = localStorage.getItem(DIRECTION) === 'rtl';

// Sheets and alerts lie beside the app's outermost view.
if (isRTL) document.documentElement.dir = 'rtl';

export const direction: typeof phone = {
  isRTL,
  root: isRTL ? { dir: 'rtl' } : {},
  async restart(rtl) {
    localStorage.setItem(DIRECTION, rtl ? 'rtl' : 'ltr');
    location.reload();
  },
};
