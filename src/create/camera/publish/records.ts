import type { Audience, SoundChoice, TaggedPerson } from '#/create/uploadFields';

/** What an editor hands to the publish sheet. */
export interface Creation {
  /** The address of the picture or clip on this device. A rendered photo reel lies on the server and has none. */
  imageurl?: string;
  /** "Image" is a picture, anything else a clip. The server gets it as it is. */
  isimagefile?: string;
  soundurl?: SoundChoice | null;
  textoverlays?: { text: string; x: number; y: number; fontSize?: number; color?: string }[];
  /** Sent as they are. An entry with a `uri` has the picture at that address uploaded too. */
  emojioverlays?: { id: string; x: number; y: number; size: number; uri?: string }[];
}

/** What the user fills in on the sheet. */
export interface Details {
  caption: string;
  audience: Audience;
  place: string;
  tagged: TaggedPerson[];
}

export interface Submission extends Creation, Details {
  userId: string;
  status: 'Publish' | 'Draft';
}

export const isPicture = ({ isimagefile }: Creation) => isimagefile === 'Image';
