import { useState } from 'react';
import { alert, confirmThen, confirm } from '#/core/tell';
import { useEdits } from '#/core/useEdits';
import { creatorApi } from '#/dodovu/feed/dodovuApi';
import { useFreshData } from '../kit/useFreshData';
import { useRequest } from '../kit/useRequest';
import { faultOf, type Kind } from './kinds';

export function useAccount() {
  const account = useFreshData(['creator account'], creatorApi.account);
  const form = useEdits(
    account.data?.creatorProfile ?? { category: '', contactEmail: '', contactPhone: '', website: '' },
  );
  /** The form is open while there is one. */
  const [chosen, choose] = useState<Kind>();
  const { run, busy } = useRequest(account.reload);
  const saving = !!account.data?.professional && chosen === account.data.accountType;

  function after() {
    choose(undefined);
    form.reset();
  }

  function submit(kind: Kind) {
    const { category, contactEmail, contactPhone, website } = form.values;
    const details = {
      category: category.trim(),
      contactEmail: contactEmail.trim(),
      contactPhone: contactPhone.trim(),
      website: website.trim(),
    };
    const fault = faultOf(kind, details);
    if (fault) return alert(...fault);
    if (saving)
      return void run({
        send: () => creatorApi.updateAccount(details),
        done: 'Details saved',
        failed: 'Could not save',
        after,
      });
    const send = () => creatorApi.upgrade({ accountType: kind, ...details });
    confirmThen(
      `Switch to a ${kind} account?`,
      'You can switch back to a personal account at any time.',
      'Switch',
      () => run({ send, done: 'Account switched', failed: 'Could not switch', after }),
    );
  }

  async function switchBack() {
    const sure = await confirm(
      'Switch back to personal?',
      'Contact buttons and the professional dashboard will be turned off. Your category and contact details are kept in case you come back.',
      'Switch back',
    );
    const send = async () => void (await creatorApi.downgrade());
    if (sure) await run({ send, done: 'Switched to a personal account', failed: 'Could not switch back', after });
  }

  return { account, form, chosen, choose, saving, busy, submit, switchBack };
}

export type Account = ReturnType<typeof useAccount>;
