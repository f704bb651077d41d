import { Screen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { layout } from './Card';

/** In place of a whole screen, until its first answers are there. */
export const Waiting = () => (
  <Screen>
    <Spinner size="large" style={layout.grow} />
  </Screen>
);
