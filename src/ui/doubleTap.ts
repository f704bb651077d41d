/** Longer than the gap between the two taps of a double tap. */
export const DOUBLE_TAP = 400;

let gaveWay = -Infinity;

/** For what gives way by itself; in an effect, for what appears by itself. */
export function giveWay() {
  gaveWay = Date.now();
}

/** The press of a control that another one takes the place of. */
export const givesWay = (press: () => unknown) => () => {
  giveWay();
  press();
};

/** The press of that other one, which lies under the same finger: the second half of a double tap isn't meant for it. */
export const takesPlace = (press: () => unknown) => () => {
  // Also by a clock that was set back meanwhile.
  if (Math.abs(Date.now() - gaveWay) > DOUBLE_TAP) press();
};

/** The press of a button that goes together with its row: the next row's comes to lie under the same finger. */
export const dropsRow = (press: () => unknown) => takesPlace(givesWay(press));
