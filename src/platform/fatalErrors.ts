/** Takes the errors that nothing caught and that would end the app; it goes on instead. The others go where they went. */
export function takeFatalErrors(take: (error: unknown) => void) {
  const former = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, fatal) => (fatal ? take(error) : former(error, fatal)));
}
