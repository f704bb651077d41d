import type { RouteName } from '#/core/navigation/route';
import type { World } from '../../localserver/core/world';

/** How a route is opened to be checked or looked at. */
export interface Visit {
  /** Taken from the seeded world of the server that the app talks to. */
  params?: (world: World) => object;
  /** Who opens it, by e-mail address; `null` for nobody signed in. The demo user unless told. */
  as?: string | null;
  /**
   * Controls that open a sheet or a menu, by their English text or label; "hold:Like" is a long press. Each list is
   * pressed on a screen opened anew.
   */
  presses?: string[][];
}

/** A route without a row is opened by the demo user, without parameters. */
export type Visits = Partial<Record<RouteName, Visit>>;
