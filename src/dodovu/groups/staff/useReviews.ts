import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useServerData } from '#/core/useServerData';
import { alertAs } from '../groups';
import { approvePost, approveRequest, listRequests, pendingPosts, rejectPost, rejectRequest } from '../groupsApi';
import type { GroupJoinRequest, GroupPost } from '../records';

interface Waiting<Row> {
  name: string[];
  load: () => Promise<Row[]>;
  keyOf: (row: Row) => string;
  answer: (row: Row, approve: boolean) => Promise<unknown>;
}

/** What waits for the staff's yes or no. An answered card leaves at once, and comes back if the server refuses. */
function useReviews<Row>({ name, load, keyOf, answer }: Waiting<Row>) {
  const list = useServerData({ name, load, enabled: useIsFocused(), gcTime: 0 });
  // Hidden, not taken out: a load that began before the answer still has them.
  const [answered, setAnswered] = useState<string[]>([]);
  return {
    ...list,
    data: list.data?.filter((row) => !answered.includes(keyOf(row))),
    review(row: Row, approve: boolean) {
      setAnswered((keys) => [...keys, keyOf(row)]);
      answer(row, approve).catch((error) => {
        setAnswered((keys) => keys.filter((key) => key !== keyOf(row)));
        alertAs('Could not update')(error);
        void list.reload();
      });
    },
  };
}

export const useRequests = (groupId: string) =>
  useReviews<GroupJoinRequest>({
    name: ['group requests', groupId],
    load: async () => (await listRequests(groupId)).requests,
    // Who was declined may ask again.
    keyOf: ({ _id, requestedAt }) => _id + requestedAt,
    answer: ({ user }, approve) => (approve ? approveRequest : rejectRequest)(groupId, user._id),
  });

export const usePendingPosts = (groupId: string) =>
  useReviews<GroupPost>({
    name: ['group pending posts', groupId],
    load: async () => (await pendingPosts(groupId)).items,
    keyOf: ({ _id }) => _id,
    answer: ({ _id }, approve) => (approve ? approvePost : rejectPost)(groupId, _id),
  });
