import { create } from 'zustand';
import { onUserChange } from '#/core/session/storedUser';

/** The ads that the viewer hid or reported, kept outside the rows: a list builds them anew while it scrolls. */
const useHiddenAds = create<{ keys: (string | undefined)[] }>(() => ({ keys: [] }));

export const useIsHidden = (key?: string) => useHiddenAds(({ keys }) => keys.includes(key));

export const hideAd = (key?: string) => useHiddenAds.setState(({ keys }) => ({ keys: [...keys, key] }));

onUserChange(() => useHiddenAds.setState({ keys: [] }));
