interface Entry<Value> {
  answer: Promise<Value | undefined>;
  value?: Value;
}

/** A long list, whose rows all need the answer, must not ask for it once more with each row. */
const FAILURE_COUNTS_MS = 5000;

/** Loads each key once, however many ask for it at the same time, until it is cleared. */
export abstract class CachedLoader<Value> {
  private cache = new Map<string, Entry<Value>>();

  protected abstract queryFn(key: string): Promise<Value>;

  /** Only who started a request that fails gets the failure; everybody else gets nothing, and soon another try. */
  get(key: string): Promise<Value | undefined> {
    const known = this.cache.get(key);
    if (known !== undefined) return known.answer;
    const loading = this.queryFn(key);
    const askAgain = () => this.cache.get(key) === entry && this.cache.delete(key);
    const entry: Entry<Value> = {
      answer: loading.catch(() => {
        setTimeout(askAgain, FAILURE_COUNTS_MS);
        return undefined;
      }),
    };
    void entry.answer.then((value) => Object.assign(entry, { value }));
    this.cache.set(key, entry);
    return loading;
  }

  /** What has come already; it asks for nothing. */
  arrived(key: string): Value | undefined {
    return this.cache.get(key)?.value;
  }

  clear() {
    this.cache.clear();
  }
}
