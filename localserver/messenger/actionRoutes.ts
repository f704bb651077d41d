import * as v from 'valibot';
import { LONG_TEXT, requiredText, withInput } from '../core/input';
import { asMyself, refuse, type Routes, type SentFile, type SignedCall } from '../core/request';
import { minutes } from '../core/time';
import { endings } from '../core/uploads';
import { newId, type World } from '../core/world';
import { blocked } from '../profile/relations';
import { messageById, othersIn, reactionsView } from './conversations';
import { tellOthers } from './messages';
import type { Attachment } from './model';

const EDIT_TIME = minutes(15);
const LARGEST_FILE = 100 * 1024 * 1024;

/** A message that the caller changes for all to see. */
function changeable({ world, me, params }: SignedCall) {
  const found = messageById(world, me, params.id);
  const { conversation } = found;
  if (!conversation.group && blocked(world, me._id, othersIn(conversation, me._id)[0]))
    refuse(403, "You can't message this account.");
  return found;
}

function objectionTo({ name, bytes }: SentFile) {
  if (!bytes.length) return `${name} is empty`;
  if (bytes.length > LARGEST_FILE) return `${name} is larger than 100 MB`;
  if (/\.(apk|bat|cmd|exe|msi|scr)$/i.test(name)) return `${name} is a program`;
  return undefined;
}

function keep(world: World, { name, type, bytes }: SentFile): Attachment {
  const media = endings.get(type);
  const url = `uploads/sent/${newId()}.${media ?? /\.(\w{1,8})$/.exec(name)?.[1] ?? 'bin'}`;
  // Anything else is handed out as a download: a web page would run on the app's own origin.
  world.files.set(url, { type: media || type === 'application/pdf' ? type : 'application/octet-stream', bytes });
  return { url, kind: media ? type.split('/')[0] : 'file', mime: type, name, size: bytes.length };
}

export const routes: Routes = asMyself({
  /** Everybody has one reaction to a message; the same again takes it back. */
  'POST /apis/messaging/messages/:id/react': withInput(
    { emoji: v.pipe(requiredText('Choose an emoji', 16), v.emoji('Choose an emoji')) },
    (call) => {
      const { world, me, input } = call;
      const { conversation, message } = changeable(call);
      const { [me._id]: former, ...others } = message.reactions ?? {};
      message.reactions = former === input.emoji ? others : { ...others, [me._id]: input.emoji };
      const reactions = reactionsView(message);
      tellOthers(world, conversation, me._id, 'messageReaction', { messageId: message._id, reactions });
      return { reactions };
    },
  ),

  'PUT /apis/messaging/messages/:id': withInput({ text: requiredText('The message is empty', LONG_TEXT) }, (call) => {
    const { world, me, input } = call;
    const { conversation, message } = changeable(call);
    if (message.msgByUserId !== me._id) refuse(403, 'You can only edit your own messages');
    if (message.messagetype !== 'text') refuse(400, 'Only texts can be edited');
    if (Date.now() - Date.parse(message.createdAt) >= EDIT_TIME)
      refuse(403, 'Messages can only be edited for 15 minutes');
    const edit = { text: input.text, editedAt: new Date().toISOString() };
    Object.assign(message, edit);
    tellOthers(world, conversation, me._id, 'messageEdited', { messageId: message._id, ...edit });
    return { editedAt: edit.editedAt };
  }),

  'DELETE /apis/messaging/messages/:id': withInput({ scope: v.picklist(['me', 'everyone']) }, (call) => {
    const { world, me, params, input } = call;
    const { message } = messageById(world, me, params.id);
    if (input.scope === 'me') (message.hiddenFor ??= []).push(me._id);
    else if (message.msgByUserId === me._id) message.deleted = true;
    else refuse(403, 'You can only delete your own messages for everyone');
    return { success: true };
  }),

  'POST /apis/messaging/attachments': ({ world, files }) => {
    const sent = files.filter(({ field }) => field === 'file');
    if (!sent.length) refuse(400, 'No file arrived');
    return {
      attachments: sent.filter((file) => !objectionTo(file)).map((file) => keep(world, file)),
      rejected: sent.flatMap((file) => objectionTo(file) ?? []).map((reason) => ({ reason })),
    };
  },
});
