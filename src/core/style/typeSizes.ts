/** Size and line height of a text variant: on a phone, and from a width of 600 pixels on. */
interface TypeSize {
  phone: readonly [size: string, lineHeight: string];
  tablet: readonly [size: string, lineHeight: string];
}

/** The type sizes of both web pages: Corvia's and that of Brisel, the planogram editor. */
const typeSizes = {
  h1: { phone: ['1.5rem', '2rem'], tablet: ['32px', '38px'] },
  h2: { phone: ['1.25rem', '1.75rem'], tablet: ['28px', '36px'] },
  h3: { phone: ['1.125rem', '1.5rem'], tablet: ['24px', '36px'] },
  subtitle1: { phone: ['1rem', '1.25rem'], tablet: ['20px', '32px'] },
  button: { phone: ['0.875rem', '1.25rem'], tablet: ['16px', '24px'] },
  buttonMenu: { phone: ['0.875rem', '1.25rem'], tablet: ['16px', '24px'] },
  body1: { phone: ['1rem', '1.25rem'], tablet: ['16px', '20px'] },
  body2: { phone: ['0.875rem', '1rem'], tablet: ['14px', '18px'] },
} satisfies Record<string, TypeSize>;

export type TypeVariant = keyof typeof typeSizes;

/** The font size and line height of a text variant, larger from a width of 600 pixels on, as on a tablet. */
export function typeStyle(variant: TypeVariant) {
  const { phone, tablet } = typeSizes[variant];
  return {
    fontSize: phone[0],
    lineHeight: phone[1],
    '@media (min-width:600px)': { fontSize: tablet[0], lineHeight: tablet[1] },
  };
}
