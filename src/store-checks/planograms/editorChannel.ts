import { asError } from '../../core/values/asError';
import { FrameMessageChannel } from '../../planogram-editor/frame/frameMessageChannel';
import type { EditorMessage, HostMessage } from '../../planogram-editor/frame/frameMessages';

/** The app's end of the messages to and from the frame in which the planogram editor runs. */
export class PlanogramEditorChannel extends FrameMessageChannel<HostMessage, EditorMessage> {
  /** Called when the editor's token was refused. Resolves to a new one. */
  invalidToken?: () => Promise<string>;
  backButtonClicked?: () => void;
  /** Called with the editor's answer to `checkQuit`: whether it may close. */
  quitOk?: (success: boolean) => void;

  /** @param mayGetToken whether the frame still shows what the app put there */
  constructor(private readonly mayGetToken: () => boolean) {
    super(window);
  }

  checkQuit() {
    this.sendMessage({ name: 'checkQuit' });
  }

  async msgInvalidToken() {
    if (!this.mayGetToken()) return;
    const answer = await this.renewToken();
    // Meanwhile the user may have left the editor, or the frame may have been steered elsewhere.
    if (this.isAttached && this.mayGetToken()) this.sendMessage({ name: 'newToken', ...answer });
  }

  private async renewToken(): Promise<{ token: string } | { error: string }> {
    if (!this.invalidToken) return { error: "can't renew token : callback not defined" };
    try {
      return { token: await this.invalidToken() };
    } catch (error) {
      return { error: asError(error).message };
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
