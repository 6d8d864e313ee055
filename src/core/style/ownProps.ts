/** An option of styled controls: properties that begin with "$" only choose the look and never reach the page. */
export const ownProps = { shouldForwardProp: (name: PropertyKey) => !String(name).startsWith('$') };
