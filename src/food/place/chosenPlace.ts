import { useNavigationState } from '@react-navigation/native';
import * as v from 'valibot';
import { create } from 'zustand';
import { text } from '#/core/net/schemas';
import type { PickedPlace } from '#/core/places';
import { onUserChange } from '#/core/session/storedUser';
import { storage } from '#/core/storage';

const useChoice = create<{ dashboard?: string; place?: PickedPlace }>(() => ({}));
onUserChange(() => useChoice.setState({}, true));

/** `dashboard` is the key of its route: the choice holds as long as that stays open. */
export const choosePlace = (dashboard: string, place: PickedPlace) => useChoice.setState({ dashboard, place });

/** The place last confirmed in the picker. */
export function useChosenPlace() {
  const { dashboard, place } = useChoice();
  const open = useNavigationState(({ routes }) => routes.some(({ key }) => key === dashboard));
  return open ? place : undefined;
}

const Stored = v.object({ latitude: v.number(), longitude: v.number(), address: text });

/** The phone's last known place. */
export async function storedPlace(): Promise<PickedPlace | undefined> {
  const place = v.safeParse(Stored, await storage.getJson('USER_LOCATION').catch(() => null));
  return place.success ? place.output : undefined;
}
