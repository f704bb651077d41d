import type { links as phone } from './links';

export const links: typeof phone = {
  open: async (address) => {
    // A browser has no companion app; against a local server the app's own food screens stand in for it.
    if (address === 'plendifood://home' && globalThis.plendiOpen) globalThis.plendiOpen('FoodDashboard');
    else window.open(address, '_blank', 'noopener');
    return true;
  },
  settings: async () => undefined,
  locationSettings: async () => undefined,
  share: async (message) => {
    if (navigator.share) return navigator.share({ text: message }).then(() => 'shared');
    return navigator.clipboard.writeText(message).then(() => 'copied');
  },
  // A browser's address opens a page, never a part of the app.
  launched: async () => null,
  listen: () => () => undefined,
};
