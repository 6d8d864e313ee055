import { styled } from '@mui/material/styles';

/** The `z-index` of the bars over a form: the engine gives parts of a form up to 50, and its pop-up lists 2000. */
const ABOVE_THE_FORM = 51;

/** `Screen` properties for questionnaires, which have no way out but their own "close", and no place in the history. */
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

/** The bar above a form. Stays in sight over a long form, because it holds the only way out. */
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

/** Colours the buttons that start a questionnaire or reopen it for a correction. */
export const QuestionnaireActionButtons = styled('div')({
  '& button, & button:hover': {
    color: 'var(--text-link-dark)',
    borderColor: 'var(--text-link)',
    background: '#e4e5fd',
  },
});
