/** Those who draw from something that lives outside React and the store: `useSyncExternalStore` takes `subscribe`. */
export class Listeners {
  readonly #all = new Set<() => void>();

  readonly subscribe = (tell: () => void) => {
    this.#all.add(tell);
    return () => void this.#all.delete(tell);
  };

  get isEmpty(): boolean {
    return this.#all.size === 0;
  }

  /** After each change. */
  tell(): void {
    for (const tell of this.#all) tell();
  }
}
