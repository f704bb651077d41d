import { create } from 'zustand';
import { onUserChange } from '#/core/session/storedUser';

/** What the viewer hid or deleted, kept outside the rows: a list builds them anew while it scrolls. */
const useRemovedPosts = create<{ ids: string[] }>(() => ({ ids: [] }));

export const useIsRemoved = (id: string) => useRemovedPosts(({ ids }) => ids.includes(id));

export const useRemovedIds = () => useRemovedPosts(({ ids }) => ids);

/** For plain functions; what is drawn reads through the hooks. */
export const isRemoved = ({ _id }: { _id: string }) => useRemovedPosts.getState().ids.includes(_id);

export const removePost = (id: string) => useRemovedPosts.setState(({ ids }) => ({ ids: [...ids, id] }));

export const bringPostBack = (id: string) =>
  useRemovedPosts.setState(({ ids }) => ({ ids: ids.filter((one) => one !== id) }));

onUserChange(() => useRemovedPosts.setState({ ids: [] }));
