/** The receiver of messages: a window, or the object by which a desktop host talks to the page. */
export interface MessageTarget {
  postMessage(message: unknown, targetOrigin?: string): void;
}

/** The object at which messages arrive. */
export interface MessageSource {
  addEventListener(type: 'message', listener: (event: MessageEvent) => void): void;
  removeEventListener(type: 'message', listener: (event: MessageEvent) => void): void;
}

const isWindow = (target: MessageTarget) => (target as Partial<Window>).window === target;

/** Exchanges messages between the editor and the page that shows it; both come from one origin. */
export abstract class FrameMessageChannel<Sent extends { name: string }, Received extends { name: string }> {
  private target?: MessageTarget;

  constructor(private readonly source: MessageSource) {}

  get isAttached() {
    return this.target !== undefined;
  }

  attach(target: MessageTarget) {
    this.target = target;
    this.source.addEventListener('message', this.messageListener);
  }

  detach() {
    this.source.removeEventListener('message', this.messageListener);
    this.target = undefined;
  }

  sendMessage(message: Sent) {
    if (!this.target) throw new Error('cannot send message, not attached');
    if (isWindow(this.target)) this.target.postMessage(message, window.location.origin);
    else this.target.postMessage(message);
  }

  readonly messageListener = (event: MessageEvent) => {
    if (!this.target || event.source !== (this.target as unknown)) return;
    if (isWindow(this.target) && event.origin !== window.location.origin) return;
    const message = event.data as Received | null | undefined;
    if (typeof message?.name !== 'string' || message.name === '') return;
    if (!this.receiveMessage(message)) console.warn(`message recu inconnu ${message.name}`);
  };

  /** Handles one message. Returns false when its name is unknown. */
  protected abstract receiveMessage(message: Received): boolean;
}
