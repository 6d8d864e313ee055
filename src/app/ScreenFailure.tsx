import { Component, type ReactNode } from 'react';
import { LoadFailure } from '../controls/lists/LoadFailure';
import { translator } from '../core/translator';

/** Shows a failure in place of a screen that breaks, and keeps the menu and the rest. React logs the reason. */
export class ScreenFailure extends Component<{ path: string; children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidUpdate({ path }: { path: string }) {
    if (this.state.hasFailed && path !== this.props.path) this.setState({ hasFailed: false });
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    const failure = new Error(translator.t('unexpected-error'));
    return <LoadFailure failure={failure} retry={() => this.setState({ hasFailed: false })} />;
  }
}
