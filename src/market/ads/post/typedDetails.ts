import { onUserChange } from '#/core/session/storedUser';
import type { Entries } from './entries';

/** What was typed into second steps, by the ad's id: going back closes the step, and must lose nothing. */
export const typedDetails = new Map<string, Partial<Entries>>();
onUserChange(() => typedDetails.clear());
