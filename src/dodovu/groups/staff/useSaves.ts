import { useState } from 'react';
import { confirm } from '#/core/tell';
import type { ServerData } from '#/core/useServerData';
import { inTurn } from '#/platform/inTurn';
import { alertAs } from '../groups';
import * as api from '../groupsApi';
import type { DodovuGroup, GroupRule, GroupSettings } from '../records';
import { leaveDeleted } from './leaveDeleted';

/** Names the controls that are off while a save is under way. */
type Control = 'policy' | 'approve' | 'invite' | 'rulesAccept' | 'question' | 'rule' | 'info' | 'privacy' | 'delete';

/**
 * The changes that admins make to a group. They run one after the other, so that no answer is older than the one before
 * it, and the group changes only when the server has agreed.
 */
export function useSaves(groupId: string, { change, fetching, reload }: ServerData<DodovuGroup>) {
  const [queue] = useState(inTurn);
  const [underWay, setUnderWay] = useState<Control[]>([]);

  const run = (control: Control, failure: string, work: () => Promise<unknown>) => {
    setUnderWay((controls) => [...controls, control]);
    void queue(() =>
      work().then(
        // A load that began before the change would undo it on screen.
        () => (fetching && control !== 'delete' ? reload() : undefined),
        (error) => {
          alertAs(failure)(error);
          // Another admin may have changed what was to be changed.
          return reload();
        },
      ),
    ).then(() => setUnderWay((controls) => controls.toSpliced(controls.indexOf(control), 1)));
  };

  /** The calls for rules answer nothing. `onTaken` runs even if the group can't be loaded after it. */
  const changeRules = (failure: string, call: () => Promise<unknown>, onTaken?: () => void) =>
    run('rule', failure, async () => {
      await call();
      onTaken?.();
      await api.getGroup(groupId).then(({ group }) => change(() => group), alertAs("Couldn't load this"));
    });

  return {
    busy: (control: Control) => underWay.includes(control),

    save: (control: Control, patch: Partial<GroupSettings>, onSaved?: () => void) =>
      run(control, 'Could not save', async () => {
        const { settings } = await api.updateSettings(groupId, patch);
        const { postPolicy, joinQuestion, membersCanInvite } = settings;
        change((group) => ({ ...group, settings, postPolicy, joinQuestion, membersCanInvite }));
        onSaved?.();
      }),

    saveInfo: (control: Control, patch: Partial<api.GroupFields>, onSaved?: () => void) =>
      run(control, 'Could not save', async () => {
        const { name, description, visibility } = (await api.updateGroup(groupId, patch)).group;
        change((group) => ({ ...group, name, description, visibility }));
        onSaved?.();
      }),

    /** A rule without an id is a new one. */
    saveRule({ _id, title, description }: GroupRule, onTaken: () => void) {
      const fields = { title: title.trim(), description: description.trim() };
      const call = () => (_id ? api.updateRule(groupId, _id, fields) : api.addRule(groupId, fields));
      changeRules('Could not add the rule', call, onTaken);
    },

    async removeRule({ _id, title }: GroupRule, onTaken: () => void) {
      if (await confirm('Delete this rule?', title, 'Delete'))
        changeRules('Could not delete', () => api.deleteRule(groupId, _id), onTaken);
    },

    moveRule(rules: GroupRule[], index: number, step: -1 | 1) {
      const order = rules.map(({ _id }) => _id);
      [order[index], order[index + step]] = [order[index + step], order[index]];
      changeRules('Could not reorder', () => api.reorderRules(groupId, order));
    },

    async removeGroup() {
      if (await confirm('Delete group?', 'The group and its posts will be removed for everyone.', 'Delete group'))
        run('delete', 'Could not delete', () => api.deleteGroup(groupId).then(() => leaveDeleted(groupId)));
    },
  };
}

export type Saves = ReturnType<typeof useSaves>;
