import type { CreatorProfile } from '#/dodovu/feed/creatorRecords';

export const kinds = {
  creator: {
    title: 'Creator',
    hint: 'For public figures, content producers, artists and influencers.',
    icon: 'sparkles-outline',
    categories: ['Digital creator', 'Artist', 'Musician', 'Blogger', 'Gamer', 'Fitness', 'Comedian', 'Educator'],
  },
  business: {
    title: 'Business',
    hint: 'For shops, brands, organisations and service providers.',
    icon: 'storefront-outline',
    categories: [
      'Shop & retail',
      'Restaurant & cafe',
      'Beauty & wellness',
      'Local service',
      'Real estate',
      'Education',
      'Media',
      'Technology',
    ],
  },
} as const;
export type Kind = keyof typeof kinds;

/** The title and the text of what is wrong with trimmed details. */
export function faultOf(kind: Kind, { category, contactEmail }: CreatorProfile): [string, string] | undefined {
  if (kind === 'business' && !category)
    return ['Category needed', 'A business account needs a category, for example "Restaurant & cafe".'];
  if (contactEmail && !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(contactEmail))
    return ['Check the email', 'That email address does not look right.'];
}
