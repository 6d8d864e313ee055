import { FrameMessageChannel } from '../../planogram-editor/frame/frameMessageChannel';
import type { EditorMessage, HostMessage } from '../../planogram-editor/frame/frameMessages';

/** The app's end of the frame in which the planogram editor runs. */
export class PlanogramEditorChannel extends FrameMessageChannel<HostMessage, EditorMessage> {
  /** Gets the editor a new token. */
  invalidToken?: () => Promise<string>;
  backButtonClicked?: () => void;
  /** Whether the editor may close. */
  quitOk?: (success: boolean) => void;

  constructor() {
    super(window);
  }

  checkQuit() {
    this.sendMessage({ name: 'checkQuit' });
  }

  async msgInvalidToken() {
    const answer = await this.renewToken();
    // The user may have left the editor meanwhile.
    if (this.isAttached) this.sendMessage({ name: 'newToken', ...answer });
  }

  private async renewToken(): Promise<{ token: string } | { error: string }> {
    if (!this.invalidToken) return { error: "can't renew token : callback not defined" };
    try {
      return { token: await this.invalidToken() };
    } catch (error) {
      return { error: (error as Error).message };
    }
  }

  protected override receiveMessage(message: EditorMessage): boolean {
    switch (message.name) {
      case 'invalidToken':
        void this.msgInvalidToken();
        return true;
      case 'backButtonClicked':
        this.backButtonClicked?.();
        return true;
      case 'quitOk':
        this.quitOk?.(message.success);
        return true;
      default:
        return false;
    }
  }
}
