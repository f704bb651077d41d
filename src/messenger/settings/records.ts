import * as v from 'valibot';

export type Audience = 'everyone' | 'contacts' | 'nobody';

export interface MessengerSettings {
  privacy: {
    lastSeen: Audience;
    profilePhoto: Audience;
    about: Audience;
    readReceipts: boolean;
    groupsAdd: 'everyone' | 'contacts';
    calls: 'everyone' | 'contacts';
    defaultDisappearingSeconds: number;
  };
  chats: {
    enterIsSend: boolean;
    fontSize: 'small' | 'medium' | 'large';
    mediaVisibility: boolean;
    autoPlayGifs: boolean;
  };
  notifications: { messages: boolean; groups: boolean; calls: boolean; previews: boolean };
  storage: {
    uploadQuality: 'auto' | 'best' | 'saver';
    autoDownload: 'wifi' | 'always' | 'never';
    lowDataCalls: boolean;
  };
}

export type Section = keyof MessengerSettings;
export type SettingsPatch = { [S in Section]?: Partial<MessengerSettings[S]> };

export const defaultSettings: MessengerSettings = {
  privacy: {
    lastSeen: 'everyone',
    profilePhoto: 'everyone',
    about: 'everyone',
    readReceipts: true,
    groupsAdd: 'everyone',
    calls: 'everyone',
    defaultDisappearingSeconds: 0,
  },
  chats: { enterIsSend: false, fontSize: 'medium', mediaVisibility: true, autoPlayGifs: true },
  notifications: { messages: true, groups: true, calls: true, previews: true },
  storage: { uploadQuality: 'auto', autoDownload: 'wifi', lowDataCalls: false },
};

export const mergeSettings = (base: MessengerSettings, over: SettingsPatch): MessengerSettings => ({
  privacy: { ...base.privacy, ...over.privacy },
  chats: { ...base.chats, ...over.chats },
  notifications: { ...base.notifications, ...over.notifications },
  storage: { ...base.storage, ...over.storage },
});

const section = v.fallback(v.record(v.string(), v.unknown()), {});

/** A whole or partial set over the defaults. Values stay as they came: a newer server may know more of them. */
export const Settings = v.pipe(
  v.object({ privacy: section, chats: section, notifications: section, storage: section }),
  v.transform((sent) => mergeSettings(defaultSettings, sent)),
);
