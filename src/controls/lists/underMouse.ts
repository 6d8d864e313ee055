/** A look for what the mouse is over. A touch screen would keep it on whatever comes to lie where the last tap was. */
export const underMouse = <Look>(look: Look) => ({ '@media (hover: hover)': { '&:hover': look } });

/** Of a row or a card that can be pressed. */
export const tintUnderMouse = underMouse({ background: '#f7f7f7' });
