import type { MessengerSettings, Section } from './records';

export type Option = readonly [value: string | number, label: string];

export interface FormRow<Key = string> {
  key: Key;
  title: string;
  /** Without them it is a switch. */
  options?: readonly Option[];
  detail?: string;
}

export type Form = {
  [S in Section]: { section: S; note?: string; rows: FormRow<keyof MessengerSettings[S]>[] };
}[Section];

export const timerOptions = [
  [0, 'Off'],
  [86_400, '24 hours'],
  [604_800, '7 days'],
  [7_776_000, '90 days'],
] as const;

const somebody: Option[] = [
  ['everyone', 'Everyone'],
  ['contacts', 'Contacts'],
];
const audiences: Option[] = [...somebody, ['nobody', 'Nobody']];

/** By the route that shows it. */
export const forms = {
  Privacy: {
    section: 'privacy',
    note: "Contacts means people you follow. Turning off read receipts also hides other people's read receipts from you.",
    rows: [
      { key: 'lastSeen', title: 'Last seen and online', options: audiences },
      { key: 'profilePhoto', title: 'Profile photo', options: audiences },
      { key: 'about', title: 'About', options: audiences },
      { key: 'readReceipts', title: 'Read receipts' },
      { key: 'groupsAdd', title: 'Who can add me to groups', options: somebody },
      { key: 'calls', title: 'Who can call me', options: somebody },
      {
        key: 'defaultDisappearingSeconds',
        title: 'Default disappearing messages',
        options: timerOptions,
        detail: 'Used when you start a new conversation. Existing chats keep their own timer.',
      },
    ],
  },
  Chats: {
    section: 'chats',
    rows: [
      { key: 'enterIsSend', title: 'Enter sends a message' },
      {
        key: 'fontSize',
        title: 'Message font size',
        options: [
          ['small', 'Small'],
          ['medium', 'Medium'],
          ['large', 'Large'],
        ],
      },
      { key: 'autoPlayGifs', title: 'Play GIFs automatically', detail: 'When off, tap an animated image to play it.' },
      {
        key: 'mediaVisibility',
        title: 'Show saved photos in gallery',
        detail:
          'When off, the photo download button saves to private app storage. Previously saved photos are unchanged.',
      },
    ],
  },
  MessengerNotifications: {
    section: 'notifications',
    note: 'These apply to Messenger only. A muted chat stays muted whatever is set here.',
    rows: [
      { key: 'messages', title: 'Message notifications', detail: 'Notify me about new messages in one-to-one chats.' },
      { key: 'groups', title: 'Group notifications', detail: 'Notify me about new messages in groups.' },
      {
        key: 'previews',
        title: 'Show message preview',
        detail: 'When off, a notification says a message arrived without showing what it says.',
      },
      {
        key: 'calls',
        title: 'Call notifications',
        detail: 'Incoming and missed calls. Calls still ring while the app is open.',
      },
    ],
  },
  StorageData: {
    section: 'storage',
    rows: [
      {
        key: 'uploadQuality',
        title: 'Photo upload quality',
        options: [
          ['auto', 'Auto'],
          ['best', 'Best quality'],
          ['saver', 'Data saver'],
        ],
        detail: 'Applies to new camera and gallery photos.',
      },
      {
        key: 'autoDownload',
        title: 'Load chat media automatically',
        options: [
          ['wifi', 'Wi-Fi only'],
          ['always', 'Wi-Fi and mobile data'],
          ['never', 'Never'],
        ],
        detail: 'When disabled for your connection, tap media to load it.',
      },
    ],
  },
} satisfies Record<string, Form>;
