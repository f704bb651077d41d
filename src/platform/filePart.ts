/** A file that the user chose or the app made, by its address on this device. */
export interface LocalFile {
  uri: string;
  name: string;
  /** Like "image/jpeg". */
  type: string;
}

/** What a form takes in place of the file itself: it is read while it is sent. */
export const filePart = async ({ uri, name, type }: LocalFile): Promise<Blob> =>
  ({ uri, name, type }) as unknown as Blob;
