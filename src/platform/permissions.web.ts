import type { permissions as phone } from './permissions';

const position = async () => (await navigator.permissions?.query({ name: 'geolocation' }))?.state;

/** A browser asks by itself, when something is used. */
export const permissions: typeof phone = {
  has: async (permission) => permission !== 'location' || (await position()) === 'granted',
  request: async (permission) => permission !== 'location' || (await position()) !== 'denied',
};
