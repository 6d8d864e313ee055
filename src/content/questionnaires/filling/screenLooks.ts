import { styled } from '@mui/material/styles';

/** The engine lifts parts of a form up to 50, and its pop-up lists to 2000: the bars lie between them. */
const ABOVE_THE_FORM = 51;

/** Neither screen has a way out but its own `close`, nor a place in the history. */
export const bareScreen = {
  customZindex: ABOVE_THE_FORM + 1,
  hideBackButton: true,
  hideSettings: true,
  hideBottomMenu: true,
  noBreadcrumbs: true,
  greyBg: true,
  hasStickyBar: true,
  disablePaddingLeftRight: true,
};

/** It holds the only way out, so it stays in sight over a long form. */
export const VisitQuestionnaireHeader = styled('div')({
  position: 'sticky',
  top: 'var(--sticky-top)',
  zIndex: ABOVE_THE_FORM,
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'baseline',
  justifyContent: 'space-between',
  gap: '0.5rem',
  padding: '0.5rem 1rem',
  background: 'var(--background-color)',
  '& button': { paddingInline: '1.25rem' },
  '@media (min-width: 600px)': { paddingInline: '2.5rem' },
});

export const CustomerQuestionnaireHeader = styled(VisitQuestionnaireHeader)({ '&&': { paddingBottom: '1rem' } });

/** Around the buttons that start and correct. */
export const QuestionnaireActionButtons = styled('div')({
  '& button, & button:hover': {
    color: 'var(--text-link-dark)',
    borderColor: 'var(--text-link)',
    background: '#e4e5fd',
  },
});
