/** Something that happened to the user, as the server lists it and sends it over the connection. */
export interface AppNotification {
  _id: string;
  type: string;
  [field: string]: unknown;
}
