/** Longest name, first name or position that the server stores. */
export const maxContactTextLength = 35;

const phone = /^[+]?[(]?[0-9]{3}[)]?[-\s.]?[0-9]{3}[-\s.]?[0-9]{4,6}$/;

// The HTML standard's "valid e-mail address".
const email =
  /^[a-zA-Z0-9.!#$%&'*+/=?^_`{|}~-]+@[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?(?:\.[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?)*$/;

/** An empty text passes: who has no telephone leaves the field empty. */
export const isPhoneNumber = (text?: string | null) => !text || phone.test(text);

/** An empty text passes. */
export const isEmailAddress = (text?: string | null) => !text || email.test(text);
