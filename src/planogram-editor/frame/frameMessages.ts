/** Messages from the editor to the page that shows it. */
export type EditorMessage =
  /** The server refused the editor's token: it needs a new one. */
  | { name: 'invalidToken' }
  | { name: 'backButtonClicked' }
  /** Answers `checkQuit`: whether the editor may close. */
  | { name: 'quitOk'; success: boolean };

/** Messages from the page that shows the editor. */
export type HostMessage =
  /** Answers `invalidToken`, with a token or the reason why there is none. */
  | { name: 'newToken'; token?: string; error?: string }
  /** Asks whether the editor may close now. */
  | { name: 'checkQuit' };
