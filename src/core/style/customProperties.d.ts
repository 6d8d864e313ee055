import 'react';

declare module 'react' {
  /** A `style` may also set the variables that the rules of its element read. */
  interface CSSProperties {
    [name: `--${string}`]: string | number | undefined;
  }
}
