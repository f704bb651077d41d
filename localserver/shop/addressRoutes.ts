import * as v from 'valibot';
import { id, number, optional, text, withInput } from '../core/input';
import { asMyself, refuse, type Routes } from '../core/request';
import { newId, type World } from '../core/world';

const address = v.object({
  name: text(),
  location: text(1000),
  houseNumber: text(),
  mobile: text(),
  instructions: text(1000),
  latitude: number(-90, 90),
  longitude: number(-180, 180),
  type: optional(text()),
  modulename: optional(text()),
});

export const routes: Routes = asMyself({
  'POST /apis/auth/update-address': withInput({ address }, ({ me, input }) => {
    me.address = [...(me.address ?? []), { _id: newId(), ...input.address }];
    return { message: 'Address saved' };
  }),

  'POST /apis/auth/delete-address': withInput({ addressId: id }, ({ me, input }) => {
    const saved: { _id: string }[] = me.address ?? [];
    if (!saved.some(({ _id }) => _id === input.addressId)) refuse(404, 'There is no such address');
    me.address = saved.filter(({ _id }) => _id !== input.addressId);
    return { message: 'Address deleted' };
  }),
});

export function seed({ people: [demo] }: World) {
  demo.address = [
    [
      'Home',
      'Dubai Marina - Dubai - United Arab Emirates',
      'Flat 1204',
      'Please ring the bell twice.',
      25.0805,
      55.1403,
    ],
    ['Work', 'Al Quoz - Dubai - United Arab Emirates', 'Studio 7', '', 25.1412, 55.2262],
  ].map(([name, location, houseNumber, instructions, latitude, longitude]) => ({
    _id: newId(),
    name,
    location,
    houseNumber,
    mobile: demo.mobileno,
    instructions,
    latitude,
    longitude,
  }));
}
