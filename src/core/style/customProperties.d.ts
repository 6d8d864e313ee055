import 'react';

declare module 'react' {
  /** Lets a `style` set CSS variables too, for the rules of its element. */
  interface CSSProperties {
    [name: `--${string}`]: string | number | undefined;
  }
}
