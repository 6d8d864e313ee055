/** What the editor tells the page that shows it. */
export type EditorMessage =
  /** The server refused the editor's token: it needs a new one. */
  | { name: 'invalidToken' }
  | { name: 'backButtonClicked' }
  /** Answers `checkQuit`: whether the editor may close. */
  | { name: 'quitOk'; success: boolean };

/** What the page that shows the editor tells it. */
export type HostMessage =
  /** Answers `invalidToken`, with a token or the reason why there is none. */
  | { name: 'newToken'; token?: string; error?: string }
  /** May the editor close now? */
  | { name: 'checkQuit' };
