/**
 * For a call that turns something on or off, whichever it wasn't. Where the server held the opposite of what was shown, as
 * after a lost answer, it has done the opposite of what was wanted: the call goes out once more. `isOpposite` holds only
 * where the answer says so: otherwise what was pressed would be taken back by itself.
 */
export async function pressSwitch<Answered>(press: () => Promise<Answered>, isOpposite: (answer: Answered) => boolean) {
  const answer = await press();
  return isOpposite(answer) ? press() : answer;
}
