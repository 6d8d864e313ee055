/** Where a customer's web address leads; nothing without one. Many are stored without their scheme. */
export function websiteHref(address: string | null | undefined): string | undefined {
  if (!address) return undefined;
  return /^https?:\/\//i.test(address) ? address : `https://${address}`;
}
