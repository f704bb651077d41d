import type { FollowState } from '#/core/session/interactions';
import { SmallButton, type SmallButtonProps } from '#/ui/form/SmallButton';
import { followLabels } from './follow';

/** Draws the `state` of `useFollow`. */
export const FollowButton = ({
  state,
  ...button
}: { state: FollowState } & Omit<SmallButtonProps, 'title' | 'muted'>) => (
  <SmallButton title={followLabels[state]} muted={state !== 'none'} {...button} />
);
