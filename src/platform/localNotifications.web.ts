import { create } from 'zustand';
import type * as phone from './localNotifications';

const useShown = create<{ shown: phone.LocalNotification[] }>(() => ({ shown: [] }));
const listeners = new Set<(press: phone.Press) => unknown>();

const without = (id: string) => useShown.getState().shown.filter((one) => one.id !== id);
const remove = (id: string) => useShown.setState({ shown: without(id) });

/** In a browser the app draws its notifications over its own screens. */
export const localNotifications: typeof phone.localNotifications = {
  createChannels: async () => undefined,
  nameCallButtons: async () => undefined,
  async show(notification) {
    useShown.setState({ shown: [notification, ...without(notification.id)] });
    if (notification.call) setTimeout(remove, notification.call.time, notification.id);
  },
  cancel: async (id) => remove(id),
  clear: async () => useShown.setState({ shown: [] }),
  shown: async () => useShown.getState().shown.map(({ data }) => data),
  onPress(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  handleInBackground: () => undefined,
  launched: async () => null,
};

export const useDrawnNotifications: typeof phone.useDrawnNotifications = () => useShown((state) => state.shown);

/** Takes it away; with an action it counts as pressed. */
export const pressDrawn: typeof phone.pressDrawn = ({ id, data }, action) => {
  remove(id);
  if (action) for (const listener of [...listeners]) listener({ action, data });
};
