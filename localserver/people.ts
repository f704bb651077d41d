import type { Person } from './world';

/** Ids that stay the same from start to start, so that links and pictures can name them. */
export const seedId = (kind: number, index: number) => kind.toString(16).padStart(4, '0') + index.toString(16).padStart(20, '0');

export const PASSWORD = 'Plendi2026!';

const names = ['Layla Haddad', 'Omar Al Farsi', 'Noura Al Mansoori'];

export function seedPeople(): Person[] {
  return names.map((name, index) => ({
    _id: seedId(1, index + 1),
    name,
    email: index === 1 ? '' : `${name.split(' ')[0].toLowerCase()}@plendi.example`,
    mobileno: index === 1 ? '+971501234567' : '',
    password: PASSWORD,
    image: `uploads/people/${index + 1}.jpg`,
    bio: '',
    regtype: index === 1 ? 'mobile' : 'email',
    verifiedBadge: false,
    twoFactor: index === 2,
  }));
}
