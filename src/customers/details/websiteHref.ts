/** The link to a customer's website; undefined without one. Adds the scheme, which many stored addresses lack. */
export function websiteHref(address: string | null | undefined): string | undefined {
  if (!address) return undefined;
  return /^https?:\/\//i.test(address) ? address : `https://${address}`;
}
