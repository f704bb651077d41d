import { links } from '#/platform/links';

const isWeb = (address: string) => /^https?:\/\/[^\s/]/i.test(address.trim());

/** Opens a web page; anything but http and https is refused, and then nothing happens. False when it didn't open. */
export const openWeb = async (address: string) => isWeb(address) && links.open(address.trim());

export const mailTo = (address: string, subject?: string) =>
  links.open(
    `mailto:${encodeURIComponent(address).replace('%40', '@')}${subject ? `?subject=${encodeURIComponent(subject)}` : ''}`,
  );

/** Calls a number, whatever it was written with. */
export const dial = (number: string) => links.open(`tel:${number.replace(/(?!^\+)\D/g, '')}`);

/** Opens a chat with this text in another messenger; false when that isn't installed. */
export const shareToChat = (text: string) => links.open(`whatsapp://send?text=${encodeURIComponent(text)}`);

/** This app's page in the phone's settings. */
export const openAppSettings = () => links.settings();

/** The phone's share sheet. */
export const share = (message: string) => links.share(message);
