import { decodeText } from './queries/queryText';
import { recordRoutes } from './resources/recordRoutes';
import type { Resource, Route } from './resources/resource';

interface Destination {
  route: Route;
  part: (name: string) => string;
}

/** Reads the variable parts of a path: "customer/12/scores" fits "customer/:id/scores" and gives the id. */
function readParts(pattern: string[], path: string[]): Map<string, string> | undefined {
  if (pattern.length !== path.length) return undefined;
  const parts = new Map<string, string>();
  for (const [index, piece] of pattern.entries()) {
    const sent = path[index] ?? '';
    if (piece.startsWith(':')) parts.set(piece.slice(1), decodeText(sent));
    else if (piece !== sent) return undefined;
  }
  return parts;
}

/** Finds the route that answers a request: of two that fit, the one registered first. */
export function routeFinder(resources: readonly Resource[], others: readonly Route[]) {
  const table = [...others, ...resources.flatMap(recordRoutes)].map((route) => ({
    route,
    pattern: `${route.internal ? 'internal' : 'v1.1'}/${route.path}`.split('/'),
  }));
  return (method: string, path: string): Destination | undefined => {
    // Some addresses are asked for with a "/" at the end.
    const sent = path
      .replace(/^\//, '')
      .replace(/(?<=.\/.+)\/$/, '')
      .split('/');
    for (const { route, pattern } of table) {
      const parts = route.method === method ? readParts(pattern, sent) : undefined;
      if (parts) return { route, part: (name) => parts.get(name) ?? '' };
    }
    return undefined;
  };
}
