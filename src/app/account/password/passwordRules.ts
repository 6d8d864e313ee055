/** The passwords as the user typed them, blanks included. */
export interface TypedPasswords {
  old: string;
  new: string;
  confirmation: string;
}

export type PasswordField = keyof TypedPasswords;

const fields: PasswordField[] = ['old', 'new', 'confirmation'];

interface PasswordFaults {
  empty: PasswordField[];
  /** The key of the text that says what else is wrong. */
  message?: 'password-mismatch' | 'new-password-must-be-different';
}

/** Finds the faults that the app can see without the server, which alone judges how good a password is. */
export function passwordFaults(typed: TypedPasswords): PasswordFaults {
  const empty = fields.filter((field) => !typed[field]);
  if (typed.old && typed.old === typed.new) return { empty, message: 'new-password-must-be-different' };
  if (typed.confirmation && typed.confirmation !== typed.new) return { empty, message: 'password-mismatch' };
  return { empty };
}
