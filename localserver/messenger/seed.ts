import { dice } from '../core/dice';
import { seedId } from '../core/people';
import { minutes } from '../core/time';
import type { World } from '../core/world';
import type { Content, Conversation, Message } from './model';

/** Who says it, by first name, and what. `quotes` counts back to the message that it answers. */
type Line = [author: string, says: string | Partial<Message>, more?: Partial<Message> & { quotes?: number }];

interface Talk {
  members: string;
  group?: [name: string, picture?: string];
  /** Minutes since the last message. */
  ago: number;
  /** How many of the last messages the first member hasn't read. */
  unread?: number;
  lines: Line[];
}

const picture = (name: string) => `uploads/posts/${name}.jpg`;
const photos = (names: string): Partial<Content> => ({ messagetype: 'image', imageUrl: names.split(' ').map(picture) });
const voice: Partial<Content> = { messagetype: 'audio', audioUrl: 'uploads/chat/voice-note.m4a' };
const file = (url: string, kind: string, mime: string, name: string, size: number): Partial<Content> => ({
  messagetype: 'file',
  attachments: [{ url, kind, mime, name, size }],
});
const place = (latitude: number, longitude: number): Partial<Content> => ({
  messagetype: 'location',
  text: JSON.stringify({ latitude, longitude }),
});
const card = (name: string, phone: string): Partial<Content> => ({
  messagetype: 'contact',
  text: JSON.stringify([{ name, phone }]),
});

const DAY = 24 * 60;

/** Years of small talk. Each line has its number, so that a missing one shows. */
export function longTalk(): Line[] {
  const roll = dice(11);
  const lines = [
    'On my way',
    'Did you see the sky this morning?',
    'The bride wants the photos by Thursday, and her mother wants them yesterday.',
    'Haha 😂',
    'Call me when you are free',
    'The florist is late again. Can you shoot the rings first, and the hall when the light comes round?',
    'Karak after?',
    'تمام، إن شاء الله',
  ];
  return Array.from({ length: 5000 }, (_, index) => [
    roll.pick(['layla', 'dana']),
    `${roll.pick(lines)} #${index + 1}`,
  ]);
}

const talks = (): Talk[] => [
  {
    members: 'layla omar',
    ago: 26 * 60,
    lines: [
      ['omar', 'Are we still on for Friday at the canal?'],
      ['layla', 'Yes! Seven sharp, before it gets hot.'],
      ['omar', 'Perfect, I’ll bring the coffee.'],
    ],
  },
  {
    members: 'layla noura',
    ago: 2 * DAY,
    lines: [
      ['noura', 'Did you get the tickets for the book fair?'],
      ['layla', 'Two of them. You owe me a karak.'],
    ],
  },
  {
    members: 'layla aarav',
    ago: 3 * DAY,
    lines: [
      ['aarav', 'Happy birthday!! Many happy returns'],
      ['layla', 'Thank you so much, see you tonight?'],
    ],
  },
  {
    // Every kind of message.
    members: 'layla hessa',
    ago: 12,
    unread: 2,
    lines: [
      [
        'hessa',
        'That light! Where was this?',
        { storyReply: { story: seedId(60, 1), mediaUrl: picture('dunes-rose') } },
      ],
      ['layla', place(24.8376, 55.3728)],
      ['layla', photos('dunes camels camp balloons dunes-night moon'), { reactions: { hessa: '❤️' } }],
      ['hessa', 'Could you shoot my new menu like that?'],
      ['hessa', photos('luqaimat')],
      ['hessa', file('uploads/chat/menu.pdf', 'file', 'application/pdf', 'Winter menu.pdf', 13_852)],
      ['layla', 'I’d love to. Is Saturday at four all right?', { quotes: 3, editedAt: 'yes' }],
      ['hessa', voice],
      ['layla', file('uploads/clips/karak-steam.mp4', 'video', 'video/mp4', 'karak.mp4', 91_765)],
      ['layla', card('Fatima (ceramics)', '+971555416322'), { isForwarded: true }],
      ['layla', 'She makes the plates I told you about.', { reactions: { hessa: '👍' } }],
      ['hessa', 'Saturday is perfect 🎉', { quotes: 5 }],
      ['hessa', 'تعالي جائعة، عندي لقيمات'],
    ],
  },
  {
    members: 'layla omar noura rashid kwame',
    group: ['Desert weekend 🏕️', 'camp'],
    ago: 35,
    unread: 3,
    lines: [
      ['omar', 'Who is in for Liwa next weekend?'],
      ['layla', 'Me! I’ll bring the big lens for the stars.', { reactions: { omar: '👍', noura: '👍' } }],
      ['noura', 'Only if somebody else drives on the sand.'],
      ['rashid', 'I’ll drive. We leave at three.', { quotes: 1 }],
      ['omar', photos('dunes-wide camp')],
      ['kwame', 'Four litres of water each. I will count.'],
    ],
  },
  {
    members: 'layla kwame',
    ago: 95,
    unread: 1,
    lines: [
      ['layla', 'Is training still on?'],
      ['kwame', voice],
    ],
  },
  {
    members: 'layla luca',
    ago: 5 * 60,
    lines: [
      ['layla', 'What’s for lunch, chef?'],
      ['luca', photos('pizza citrus')],
    ],
  },
  {
    members: 'layla dana amina maria',
    group: ['Wedding crew', 'roses'],
    ago: 30 * 60,
    lines: [
      ['dana', 'The hall opens at two. Please don’t be late ❤️'],
      ['amina', 'The playlist is ready.'],
      ['layla', 'Batteries charged, see you there.'],
    ],
  },
  { members: 'layla dana', ago: 4 * DAY, lines: longTalk() },
  {
    members: 'layla saeed',
    ago: 6 * DAY,
    lines: [
      ['layla', 'Where do I find the cats?'],
      ['saeed', place(25.5647, 55.5552)],
    ],
  },
  {
    members: 'layla abdulrahman',
    ago: 9 * DAY,
    unread: 1,
    lines: [['abdulrahman', 'السلام عليكم، هل تصوّرين حفلات التخرج؟ ابنتي تتخرج الشهر القادم في العين ونحتاج مصوّرة.']],
  },
  { members: 'layla fatima zainab', group: ['Thursday sketch club'], ago: 12 * DAY, lines: [] },
];

export function seedConversations({ people }: World): Conversation[] {
  const ids = new Map(people.map((person) => [person.handle?.split('.')[0], person._id]));
  const idOf = (name: string) => ids.get(name) ?? '';
  const now = Date.now();

  return talks().map(({ group, ago, unread = 0, lines, ...talk }, index) => {
    const members = talk.members.split(' ').map(idOf);
    const messageId = (line: number) => seedId(63, index * 10_000 + line);
    const timeOf = (line: number) => new Date(now - minutes(ago + (lines.length - 1 - line) * 3)).toISOString();
    const read = lines.length - unread;
    const messages = lines.map(([author, says, { quotes, editedAt, reactions, ...more } = {}], line): Message => {
      const others = members.filter((id) => id !== idOf(author));
      return {
        _id: messageId(line),
        msgByUserId: idOf(author),
        messagetype: 'text',
        text: '',
        ...(typeof says === 'string' ? { text: says } : says),
        ...more,
        createdAt: timeOf(line),
        editedAt: editedAt && timeOf(line + 1),
        replyTo: quotes ? messageId(line - quotes) : undefined,
        reactions: reactions && Object.fromEntries(Object.entries(reactions).map(([by, emoji]) => [idOf(by), emoji])),
        deliveredTo: others,
        seenBy: others.filter((id) => line < read || id !== members[0]),
      };
    });
    return {
      _id: seedId(61, index + 1),
      group: group && {
        _id: seedId(62, index + 1),
        groupName: group[0],
        groupimage: group[1] ? picture(group[1]) : '',
        createdBy: members[1],
      },
      members,
      messages,
      read: Object.fromEntries(members.map((id) => [id, id === members[0] ? read : lines.length])),
      disappearingSeconds: 0,
      createdAt: timeOf(-1),
    };
  });
}
