/** The listeners to a state outside React and the store. `useSyncExternalStore` takes `subscribe`. */
export class Listeners<News = void> {
  readonly #all = new Set<(news: News) => void>();

  readonly subscribe = (tell: (news: News) => void) => {
    this.#all.add(tell);
    return () => void this.#all.delete(tell);
  };

  get isEmpty(): boolean {
    return this.#all.size === 0;
  }

  /** Call it after each change. A listener that is added in answer to it is not called. */
  tell(news: News): void {
    for (const tell of [...this.#all]) tell(news);
  }
}
