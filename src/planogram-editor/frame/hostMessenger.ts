import { FrameMessageChannel, type MessageSource, type MessageTarget } from './frameMessageChannel';
import type { EditorMessage, HostMessage } from './frameMessages';

const RENEWAL_LIMIT_MS = 30_000;
/** How long a host may take to answer the back button before the editor asks by itself. */
const BACK_ANSWER_MS = 1_000;
/** How long after that a question of the host still counts as its late answer to the same press. */
const LATE_ANSWER_MS = 5_000;

/** The object by which a desktop host talks to the page. Only the top page talks to it. */
function desktopHost(): (MessageSource & MessageTarget) | undefined {
  const { chrome } = window as { chrome?: { webview?: MessageSource & MessageTarget } };
  return window.parent === window ? chrome?.webview : undefined;
}

const getModule = (): MessageSource => desktopHost() ?? window;

const getHost = (): MessageTarget => desktopHost() ?? window.parent;

/** Whether the user types outside this frame: the host may have to ask him for his password before it has a token. */
const isBusyInHost = () => window.parent !== window && !document.hasFocus();

abstract class HostMessenger extends FrameMessageChannel<EditorMessage, HostMessage> {
  constructor() {
    super(getModule());
  }
}

export class EditorHostMessenger extends HostMessenger {
  /** Ends the token renewal that waits for the host's answer; undefined when none does. */
  newToken?: (token?: string, error?: string) => void;
  /** Checks whether the editor may close, and answers the host with `quitOk`. Set while a planogram is on display. */
  checkQuit?: () => void;

  private backTimer?: ReturnType<typeof setTimeout>;
  private askedByItselfAt?: number;

  renewToken(): Promise<string> {
    return new Promise((resolve, reject) => {
      const end = (token?: string, error?: string) => {
        clearTimeout(limit);
        this.newToken = undefined;
        if (token) resolve(token);
        else reject(new Error(error || 'token renewal failed'));
      };
      const giveUp = () => {
        if (isBusyInHost()) limit = setTimeout(giveUp, RENEWAL_LIMIT_MS);
        else end(undefined, 'token renewal failed : no answer from the host');
      };
      let limit = setTimeout(giveUp, RENEWAL_LIMIT_MS);
      this.newToken = end;
      this.sendMessage({ name: 'invalidToken' });
    });
  }

  /** One press asks the user once: on the host's `checkQuit`, or by the editor itself when the host stays silent. */
  backButtonClicked() {
    if (this.backTimer !== undefined) return;
    this.backTimer = setTimeout(() => {
      this.backTimer = undefined;
      this.askedByItselfAt = Date.now();
      this.checkQuit?.();
    }, BACK_ANSWER_MS);
    this.sendMessage({ name: 'backButtonClicked' });
  }

  quitOk(success: boolean) {
    this.sendMessage({ name: 'quitOk', success });
  }

  protected override receiveMessage(message: HostMessage): boolean {
    switch (message.name) {
      case 'newToken':
        this.newToken?.(message.token, message.error);
        return true;
      case 'checkQuit':
        this.hostAsksToQuit();
        return true;
      default:
        return false;
    }
  }

  private hostAsksToQuit() {
    clearTimeout(this.backTimer);
    this.backTimer = undefined;
    const isLateAnswer = this.askedByItselfAt !== undefined && Date.now() - this.askedByItselfAt < LATE_ANSWER_MS;
    this.askedByItselfAt = undefined;
    if (!isLateAnswer) this.checkQuit?.();
  }
}

/** The editor's connection to its host, open for the whole life of the page. */
export const hostMessenger = new EditorHostMessenger();
hostMessenger.attach(getHost());
