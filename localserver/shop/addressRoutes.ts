/*
 * Adds and deletes delivery addresses in the signed-in person's own list, which lives on the
 * person and may not exist yet.
 */
import * as v from 'valibot';
import { id, number, optional, text, withInput } from '../core/input';
import { asMyself, refuse, type Routes } from '../core/request';
import { newId } from '../core/world';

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
    // Unknown fields are dropped by v.object, so an _id sent along can't replace the new one.
    me.address = [...(me.address ?? []), { _id: newId(), ...input.address }];
    return { message: 'Address saved' };
  }),

  'POST /apis/auth/delete-address': withInput({ addressId: id }, ({ me, input }) => {
    const saved: { _id: string }[] = me.address ?? [];
    // Filtering alone would report success for an id that isn't in this person's list.
    if (!saved.some(({ _id }) => _id === input.addressId)) refuse(404, 'There is no such address');
    me.address = saved.filter(({ _id }) => _id !== input.addressId);
    return { message: 'Address deleted' };
  }),
});
