/** Makes a random uid. It is not counted: a gondola from the library gets its uids before it joins a planogram. */
const newUid = (kind: string) =>
  `${kind}-${Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('')}`;

export const newFurnitureUid = () => newUid('furniture');
export const newShelfUid = () => newUid('shelf');
export const newMassUid = () => newUid('mass');
