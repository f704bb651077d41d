// What the two-step forms of property and motors differ in.
import { alert } from '#/core/tell';
import type { ListingImage } from '../records';
import { type Form, motorsBody, motorsParts, type Origin, type Parts, propertyBody, propertyParts } from './bodies';
import { UPLOAD_FAILED } from './failure';
import { deleteMotorsPhoto, deletePropertyPhoto } from './postApi';

export interface Wizard {
  vertical: 'Property' | 'Motors';
  paths: { create: string; update: string; details: string };
  parts: (form: Form, origin: Origin) => Parts;
  body: (form: Form, id: string) => object;
  deletePhoto: (adId: string, photo: ListingImage) => Promise<unknown>;
  /** When the details got no answer. */
  unsaved: string;
  secondStep: 'CreateAdsdetails' | 'MotorsAdsdetails';
  payment: 'PaymentScreenProperty' | 'PaymentScreenMotors';
}

export const propertyWizard: Wizard = {
  vertical: 'Property',
  paths: {
    create: '/apis/property/addproperty',
    update: '/apis/property/updatestep1',
    details: '/apis/property/updateproperty',
  },
  parts: propertyParts,
  body: propertyBody,
  deletePhoto: async (adId, photo) => alert('Success', await deletePropertyPhoto(adId, photo)),
  unsaved: UPLOAD_FAILED,
  secondStep: 'CreateAdsdetails',
  payment: 'PaymentScreenProperty',
};

export const motorsWizard: Wizard = {
  vertical: 'Motors',
  paths: { create: '/apis/motors/addmotors', update: '/apis/motors/updatestep1', details: '/apis/motors/updatemotors' },
  parts: motorsParts,
  body: motorsBody,
  deletePhoto: deleteMotorsPhoto,
  unsaved: 'Failed to update',
  secondStep: 'MotorsAdsdetails',
  payment: 'PaymentScreenMotors',
};
