import styles from './hoverItems.module.css';

/** Class names of what can be pressed in a list. */
export const useHoverItemStyles = () => ({ item: styles.item });

/** The same for links that stand alone, such as "show all". */
export const useRoundedHoverItemStyles = () => ({ item: styles.roundedItem });
