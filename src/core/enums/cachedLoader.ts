/** Loads each key once, however many ask for it at the same time, until it is cleared. */
export abstract class CachedLoader<Value> {
  private cache = new Map<string, Promise<Value | undefined>>();

  protected abstract queryFn(key: string): Promise<Value>;

  /** Only who started a request that fails gets the failure; everybody else gets nothing until the next `clear`. */
  get(key: string): Promise<Value | undefined> {
    const known = this.cache.get(key);
    if (known !== undefined) return known;
    const loading = this.queryFn(key);
    this.cache.set(
      key,
      loading.catch(() => undefined),
    );
    return loading;
  }

  clear() {
    this.cache.clear();
  }
}
