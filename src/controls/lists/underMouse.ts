/** A look under the mouse. A touch screen would keep it on whatever comes to lie where the last tap was. */
export const underMouse = <Look>(look: Look) => ({ '@media (hover: hover)': { '&:hover': look } });

const tint = { background: '#f7f7f7' };

/** The tint under the mouse of a row or card that can be pressed. */
export const tintUnderMouse = underMouse(tint);

/** The tint under the mouse of a card that can be pressed only where it holds a link. */
export const tintWhenLinked = { '@media (hover: hover)': { '&:has(a):hover': tint } };
