import 'survey-core/survey-core.fontless.min.css';
import { styled } from '@mui/material/styles';
import type { ITheme } from 'survey-core';
import { typography } from '../../../core/style/typography';

/** The app's colours and font, from which the engine derives all its others. */
export const formTheme: ITheme = {
  cssVariables: {
    '--sjs2-typography-font-family-text': typography.fontFamily,
    '--sjs2-color-project-brand-600': 'var(--primary)',
    '--sjs2-color-fg-basic-primary': 'var(--text-primary)',
    '--sjs2-color-fg-basic-secondary': 'var(--text-tertiary)',
    '--sjs2-color-bg-alert-primary': 'var(--error)',
    '--sjs2-color-utility-surface-survey': 'transparent',
    // Round like every other button.
    '--sjs2-radius-component-action': '3rem',
    // As white as the app's own date and select beside them.
    '--sjs2-color-component-formbox-default-bg': 'var(--box-bg-color)',
    '--sjs2-color-component-formbox-focused-bg': 'var(--box-bg-color)',
  },
};

const tablet = '@media (min-width: 600px)';

export const VisitQuestionnaireSurvey = styled('div')({
  // White to the foot of a phone, under a short form too.
  minHeight: 'calc(100dvh - var(--header-height) - 4.25rem)',
  background: 'var(--box-bg-color)',
  // A question that is brought into view must not stop behind the bar and that row.
  '& .sd-question, & .sd-page': { scrollMarginTop: 'calc(var(--header-height) + 4.5rem)' },
  [tablet]: { background: 'var(--background-color)', '&& .sd-container-modern__title': { paddingInline: '2.5rem' } },
  '& .sd-root-modern, & .sv-header, && .sd-container-modern__title': { background: 'none' },
  '& [role=group][tabindex="-1"]': { outline: 'none' },
  // Holds in even what a designer's HTML fixes over the page. What is too wide scrolls by itself.
  '& .sd-html': { contain: 'layout paint', overflowX: 'auto' },
  // On a narrow phone three pages still show as many steps.
  '& .sd-progress-buttons__list': { gridAutoColumns: 'minmax(5rem, 1fr)' },
  // What the engine still draws of a form that is only read looks like the answer lines.
  '& .sd-root--readonly .sd-formbox, & .sd-root--readonly .sd-formbox__input': {
    padding: 0,
    background: 'none',
    boxShadow: 'none',
    color: 'var(--primary)',
    fontWeight: 700,
  },
  '& .sd-root--readonly .sd-comment__grip': { display: 'none' },
  '& .sd-root--readonly .sd-item--checked .sd-item__decorator use': { fill: 'var(--primary)' },
});

export const CustomerQuestionnaireSurvey = styled(VisitQuestionnaireSurvey)({
  '& .sd-rating__item--selected .sd-rating__item-text': { color: 'var(--text-light)' },
});
