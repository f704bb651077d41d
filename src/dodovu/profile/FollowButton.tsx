import type { ComponentProps } from 'react';
import type { FollowState } from '#/core/session/interactions';
import { Button } from '#/ui/form/Button';
import { followLabels } from './follow';

interface FollowButtonProps extends Omit<ComponentProps<typeof Button>, 'title' | 'variant'> {
  state: FollowState;
}

/** Draws the `state` of `useFollow`. */
export const FollowButton = ({ state, style, ...button }: FollowButtonProps) => (
  <Button
    compact
    title={followLabels[state]}
    variant={state === 'none' ? 'primary' : 'grey'}
    // As wide in every state, so that the row beside it stays put.
    style={[{ minWidth: 96 }, style]}
    {...button}
  />
);
