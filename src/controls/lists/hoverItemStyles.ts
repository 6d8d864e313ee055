import styles from './hoverItems.module.css';

/** Class names of links that stand alone, such as "show all". */
export const useRoundedHoverItemStyles = () => ({ item: styles.roundedItem });
