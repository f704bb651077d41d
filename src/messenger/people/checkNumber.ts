import * as v from 'valibot';
import { textTo } from '#/core/links';
import { apiClient } from '#/core/net/apiClient';
import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { id, maybe, text } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { alert } from '#/core/tell';
import { t } from '#/i18n/t';

const Checked = v.object({ message: text, userinfo: maybe(v.object({ _id: id, name: text, image: text })) });

const ask = async (mobileno: string) =>
  v.parse(Checked, (await apiClient.post('/apis/auth/check-mobile', { mobileno })).data);

async function invite(number: string) {
  if (!(await textTo(number, t('Hi, you are invited! Please join us.'))))
    alert('Error', 'SMS is not supported on this device');
}

/**
 * Whose account a phone contact's number is. Where there is nobody to write to, the user has been told why, or has been
 * handed an invitation to send, unless they have gone on meanwhile: that is another app. Never rejects.
 */
export async function checkNumber(number: string, isFocused: () => boolean) {
  const me = await currentUserId();
  if (!me) return undefined;
  const checked = await ask(number).catch((error) => {
    const why = serverMessage(error, 'Something went wrong', CHECK_CONNECTION);
    if (why) alert(why);
  });
  if (!checked) return undefined;
  const { message, userinfo } = checked;
  if (message === 'mobileno already in use') {
    if (userinfo && userinfo._id !== me) return userinfo;
    alert(userinfo ? 'Same User you are not allow to chats' : 'Something went wrong');
  } else if (message === 'Email already in use') alert('Email is Already Exits');
  else if (message === 'mobileno is required') alert(message);
  else if (isFocused()) await invite(number);
  return undefined;
}
