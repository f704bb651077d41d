import { messageOf } from '#/core/net/errors';
import { isDropped } from '#/core/net/http';
import { alert, toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { errorMessage } from '#/dodovu/feed/dodovuApi';

interface Request {
  send: () => Promise<unknown>;
  /** The toast, unless the answer has a message. */
  done: string;
  /** The title of the alert. */
  failed: string;
  /** After a success, before the reload. */
  after?: () => void;
}

/** A form's requests, one at a time; each ends with a toast and a reload, or with an alert. */
export const useRequest = (reload: () => Promise<void>) =>
  useAction(({ send, done, failed, after }: Request) =>
    send().then(
      (answer) => {
        toast({ type: 'success', title: messageOf(answer) || done });
        after?.();
        return reload();
      },
      (error) => isDropped(error) || alert(failed, errorMessage(error)),
    ),
  );
