import { Component, type PropsWithChildren } from 'react';
import { FallbackScreen } from './FallbackScreen';

interface ErrorBoundaryProps extends PropsWithChildren {
  /** Goes back, and answers false when there was nothing to go back to. */
  onBack?: () => boolean | void;
  onHome?: () => void;
}

/** Shows the crash page in place of what failed while it was drawn; everything around it goes on. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { error?: unknown }> {
  state: { error?: unknown } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error: error ?? new Error('Unknown') };
  }

  reset = () => this.setState({ error: undefined });

  leave = () => {
    const { onBack, onHome } = this.props;
    if (!onBack || onBack() === false) onHome?.();
    this.reset();
  };

  render() {
    const { error } = this.state;
    const { children, onBack, onHome } = this.props;
    if (error === undefined) return children;
    const away = onBack ? 'Go back' : onHome ? 'Go to Home' : undefined;
    return (
      <FallbackScreen
        kind="crash"
        onPrimary={this.reset}
        secondaryLabel={away}
        onSecondary={away ? this.leave : undefined}
        detail={error instanceof Error ? error.message : String(error)}
      />
    );
  }
}
