import { links } from '#/platform/links';
import { plainDigits } from './digits';
import { asUaeMobile, dialled } from './mobileNumber';
import { toast } from './tell';

const isWeb = (address: string) => /^https?:\/\/[^\s/]/i.test(address.trim());

/** Opens a web page; anything but http and https is refused, and then nothing happens. False when it didn't open. */
export const openWeb = async (address: string) => isWeb(address) && links.open(address.trim());

export const mailTo = (address: string, subject?: string) =>
  links.open(
    `mailto:${encodeURIComponent(address).replace('%40', '@')}${subject ? `?subject=${encodeURIComponent(subject)}` : ''}`,
  );

/** A mobile number of the Emirates may lack its zero. */
const reachable = (written: string) => asUaeMobile(dialled(written)) ?? dialled(written);

/** Calls a number. */
export const dial = (number: string) => links.open(`tel:${reachable(number)}`);

/** Opens the phone's text messages with this one ready to send; false where there are none. */
export const textTo = (number: string, text: string) =>
  links.open(`sms:${dialled(number)}?body=${encodeURIComponent(text)}`);

/** Opens a chat with this text in another messenger; false when that isn't installed. */
export const shareToChat = (text: string) => links.open(`whatsapp://send?text=${encodeURIComponent(text)}`);

/** Opens a WhatsApp chat with this text ready to send. Only a mobile number of the Emirates may lack its calling code. */
export const whatsAppTo = (number: string, text: string) =>
  links.open(`https://wa.me/${plainDigits(reachable(number))}?text=${encodeURIComponent(text)}`);

/** This app's page in the phone's settings. */
export const openAppSettings = () => links.settings();

export const openLocationSettings = () => links.locationSettings();

/** The phone's share sheet; iOS is given `apart` where there is one. A browser without a sheet copies the message. */
export async function share(message: string, apart?: { message: string; url: string }) {
  if ((await links.share(message, apart)) === 'copied') toast({ type: 'success', title: 'Copied' });
}
