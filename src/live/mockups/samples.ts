/**
 * Builds the three broadcasts that the mock-up screens show without a server. Coins are derived
 * from the viewers, so 1200 give 3600, and just the one with id "2" is followed.
 */
const sample = (id: string, name: string, face: number, picture: string, title: string, viewers: number) => ({
  id,
  title,
  hoster: { name, image: `uploads/people/${face}.jpg`, is_following: id === '2' },
  thumbnail: `uploads/posts/${picture}.jpg`,
  coins: viewers * 3,
  viewers_count: viewers,
  messages: [
    { id: '1', user: 'Omar', message: 'What a view! 😍' },
    { id: '2', user: 'Mei', message: 'Hello from Sharjah' },
  ],
});

export const samples = [
  sample('1', 'Sunita Gurung', 23, 'balloons', 'Sunrise over the dunes', 1200),
  sample('2', 'Noura Al Mansoori', 3, 'marina', 'An evening at the marina', 860),
  sample('3', 'Hessa Al Ketbi', 11, 'lanterns', 'Lanterns in the old souk', 432),
];
/**
 * Derived from the array, so it follows the fields of `sample`.
 */
export type Sample = (typeof samples)[number];
