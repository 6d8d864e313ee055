/** For an answer that comes only when the test says so. */
export function heldBack() {
  let letGo = () => {};
  const until = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  return { until, letGo };
}
