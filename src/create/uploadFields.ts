/** The chosen track as it travels in the field `sound`. */
export interface SoundChoice {
  id: string;
  /** The library's path or a whole address, as each upload has it. */
  file: string;
}

export interface TaggedPerson {
  _id: string;
  name: string;
  /** As the server recorded it. */
  image?: string;
}

export type Audience = 'Public' | 'Private';
export type TextAlign = 'left' | 'center' | 'right' | 'justify';

/**
 * What the uploads of posts, reels and stories say beside their media; each sends its own choice of these. In a form,
 * what isn't a text or a number travels as JSON.
 */
export interface PostUploadFields {
  /** The text or caption. */
  videoTitle: string;
  /** The signed-in user's id. */
  username: string;
  posttype: 'Post' | 'Reel' | 'Story';
  posttypechild: 'POST' | 'Image and text' | 'Image and text, Audio';
  ispost: Audience | 'public';
  sound?: SoundChoice | Record<string, never> | null | 'mix';
  music?: { id: string };
  tagpeople: TaggedPerson[];
  sharegroup: never[];
  location: string;
  feeling?: { key: string };
  /** Two colours with a comma between them. */
  xbackgroundcolor?: string;
  xfontstyle?: string;
  xfontsize?: number;
  textalign?: TextAlign;
  isimagefile?: string;
  videosound?: string;
  emojioverlays?: object[];
  textoverlays?: object[];
  status_draft_publish?: 'Publish' | 'Draft' | 'draft';
}
