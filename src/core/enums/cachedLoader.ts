interface Entry<Value> {
  answer: Promise<Value | undefined>;
  value?: Value;
}

/** How long a failed request is not repeated: otherwise each row of a long list would send it again. */
const FAILURE_COUNTS_MS = 5000;

/** Loads each key once, however many ask for it at the same time, until it is cleared. */
export abstract class CachedLoader<Value> {
  private cache = new Map<string, Entry<Value>>();

  protected abstract queryFn(key: string): Promise<Value>;

  /** Rejects only for the caller whose request fails. The others get undefined, and soon a new request may be sent. */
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

  /** The value if it has arrived. Sends no request. */
  arrived(key: string): Value | undefined {
    return this.cache.get(key)?.value;
  }

  clear() {
    this.cache.clear();
  }
}
