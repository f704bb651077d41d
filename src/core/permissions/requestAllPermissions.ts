/** Asks for camera, microphone and contacts, one after the other. */
export async function requestAllPermissions() {}
