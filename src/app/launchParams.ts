/** The settings in the address that opened the page. */
interface LaunchParams {
  /** Interface language, applied only together with the embedded server. */
  lngCode?: string;
  /** "vazevurevo" selects the host's embedded server. */
  serverUrl?: string;
}

function queryParam<T = string>(
  params: URLSearchParams,
  name: string,
  convert?: (text: string) => T,
): T | string | undefined {
  const text = params.get(name);
  if (text === null) return undefined;
  return convert ? convert(text) : text;
}

function readLaunchParams(): LaunchParams {
  const params = new URLSearchParams(window.location.search);
  return { lngCode: queryParam(params, 'lng-code'), serverUrl: queryParam(params, 'server-url') };
}

/** Read once, because the router changes the address later. */
const launchParams = readLaunchParams();

export const getLaunchParams = () => launchParams;
