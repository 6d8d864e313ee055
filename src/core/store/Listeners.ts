/** Those who draw from something that lives outside React and the store: `useSyncExternalStore` takes `subscribe`. */
export class Listeners<News = void> {
  readonly #all = new Set<(news: News) => void>();

  readonly subscribe = (tell: (news: News) => void) => {
    this.#all.add(tell);
    return () => void this.#all.delete(tell);
  };

  get isEmpty(): boolean {
    return this.#all.size === 0;
  }

  /** After each change. Who comes in answer to it has no part in it. */
  tell(news: News): void {
    for (const tell of [...this.#all]) tell(news);
  }
}
