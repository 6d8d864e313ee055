import { styled } from '@mui/material/styles';
import { Link } from 'react-router';
import { oneLine } from '../oneLine';
import { coveringLink } from './coveringLink';

/** A link that takes a press anywhere on its card, and looks like the text around it. */
export const CoveringLink = styled(Link)({ color: 'inherit', ...coveringLink });

/** The look of the code or name that heads a record's card. */
export const cardName = { display: 'block', ...oneLine, fontWeight: 600, color: 'var(--text-link-dark)' };

/** The code or name that heads a record's card, as a link to the record. */
export const CardLink = styled(CoveringLink)(cardName);

/** A date or number that heads a record's card, as a link to the record. */
export const BoldCardLink = styled(CoveringLink)({ color: 'var(--text-primary)', fontWeight: 700 });
