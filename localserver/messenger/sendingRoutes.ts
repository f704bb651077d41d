import * as v from 'valibot';
import { id, list, LONG_TEXT, number, optional, requiredText, text, withInput } from '../core/input';
import { type EventCall, type Events, refuse, type Routes, type SignedCall } from '../core/request';
import { saveUploads } from '../core/uploads';
import { newId, type Person, type World } from '../core/world';
import { allows } from '../profile/relations';
import { groupChat } from './conversations';
import { addMessage, deliver } from './messages';
import { messageKinds } from './model';

const ADDRESS = 2000;
const address = text(ADDRESS);

const Sent = v.object({
  clientMessageId: optional(id),
  sender: optional(id),
  receiver: id,
  type: v.nullish(v.picklist(['private', 'group']), 'private'),
  messagetype: v.nullish(v.picklist(messageKinds), 'text'),
  text: v.nullish(v.pipe(v.string(), v.maxLength(LONG_TEXT)), ''),
  imageUrl: v.optional(v.union([list(address, 10), address]), ''),
  audioUrl: address,
  videoUrl: address,
  attachments: optional(
    list(
      v.object({
        url: requiredText(undefined, ADDRESS),
        kind: text(),
        mime: text(),
        name: text(ADDRESS),
        size: optional(number(0, Infinity)),
      }),
      50,
    ),
  ),
  sticker: optional(v.object({ url: requiredText(undefined, ADDRESS), animated: optional(v.boolean()) })),
  replyTo: optional(id),
  forwardedFrom: optional(id),
  isForwarded: optional(v.boolean()),
  storyReply: optional(v.object({ story: id, mediaUrl: address })),
});
type Sent = v.InferOutput<typeof Sent>;

function take(world: World, me: Person, { sender, receiver, type, imageUrl, ...content }: Sent) {
  if (sender && sender !== me._id) refuse(403, 'You can only write as yourself');
  const written = { ...content, imageUrl: [imageUrl].flat().filter(Boolean) };
  const { text: words, audioUrl, videoUrl, attachments, sticker } = written;
  if (!words.trim() && !written.imageUrl.length && !audioUrl && !videoUrl && !attachments?.length && !sticker)
    refuse(400, 'The message is empty');

  const acknowledge = ({ _id, expiresAt }: { _id: string; expiresAt?: string }) => ({
    success: true,
    mongoId: _id,
    expiresAt,
  });
  if (type === 'group') return acknowledge(addMessage(world, me, groupChat(world, me, receiver), written));
  const to = world.person(receiver);
  if (!to || to === me) return refuse(404, 'This account does not exist');
  if (!allows(world, to, me, 'messages')) refuse(403, "You can't message this account.", { blocked: true });
  return acknowledge(deliver(world, me, to, written));
}

/** The outbox wraps its message; a reply to a story comes as it is. */
const Posted = v.union([
  v.pipe(
    v.object({ payload: Sent }),
    v.transform(({ payload }): Sent => payload),
  ),
  Sent,
]);

const filesOf = ({ files }: SignedCall, field: string) => files.filter((file) => file.field === field);

export const routes: Routes = {
  'POST /apis/send-message': withInput(Posted, ({ world, me, input }) => take(world, me, input)),

  'POST /apis/voice/addvoice': (call) => {
    const [file] = filesOf(call, 'file');
    if (!file?.bytes.length) refuse(400, 'No file arrived');
    if (!file.type.startsWith('audio/')) refuse(415, 'This is no recording');
    const path = `uploads/sent/${newId()}.m4a`;
    call.world.files.set(path, { type: 'audio/mp4', bytes: file.bytes });
    return { url: `http://${call.headers.host}/${path}` };
  },

  'POST /apis/voice/addimages': (call) => ({
    data: saveUploads(call.world, filesOf(call, 'files')).map(({ url }) => ({ url: `/${url}` })),
  }),
};

export const events: Events = {
  sendMessage: withInput<typeof Sent, EventCall>(Sent, ({ world, me, input }) => take(world, me, input)),
};
