/** A look for what the mouse is over. A touch screen would keep it on whatever comes to lie where the last tap was. */
export const underMouse = <Look>(look: Look) => ({ '@media (hover: hover)': { '&:hover': look } });

const tint = { background: '#f7f7f7' };

/** Of a row or a card that can be pressed. */
export const tintUnderMouse = underMouse(tint);

/** Of a card that can be pressed only where it holds a link. */
export const tintWhenLinked = { '@media (hover: hover)': { '&:has(a):hover': tint } };
