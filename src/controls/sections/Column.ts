import { styled } from '@mui/material/styles';

/** A column of content that does not grow wider than can be read. */
export const Column = styled('div')({ maxWidth: '48rem', margin: '0 auto', padding: '1rem 0' });

export const Heading = styled('h2')({ margin: '1rem 0 0.5rem', fontSize: '1rem', fontWeight: 700 });

export const Hint = styled('p')({ margin: '0.3rem 0 0.5rem', fontSize: '0.8rem', color: 'var(--text-tertiary)' });
