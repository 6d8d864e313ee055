/*
 * Lays out a section's title, icon, count, message and button in a grid that adapts to the width
 * of the section, not of the screen. An outer box measures that width, and the container queries
 * of `Head` rearrange the named areas by it. The title also goes to `ShowMoreButton`, whose spoken
 * label and test id are built from it.
 */
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { ShowMoreButton } from './ShowMoreButton';

interface SectionHeaderProps {
  title: string;
  icon?: ReactNode;
  /** Says under the title what the section is about. */
  message?: string;
  /**
   * Shown only with `showCount`; a 0 is drawn too, but paler and thinner.
   */
  count?: number;
  showCount?: boolean;
  /**
   * Without this text there is no button, even if `onClickShowMore` is given.
   */
  showMoreText?: string;
  onClickShowMore?: () => void;
  marginTop?: string | number;
  marginBottom?: string | number;
}

/** The layout of the header. Where little room is left beside the button, the message takes the whole width. */
const Head = styled('div')({
  display: 'grid',
  gridTemplate: '"icon title more" auto "icon message more" auto / auto minmax(0, 1fr) auto',
  alignItems: 'center',
  padding: '0.375rem 0',
  '& > button': { gridArea: 'more' },
  '& h2': { margin: 0, color: 'var(--text-primary)', fontSize: 18, fontWeight: 700 },
  '& p': { gridArea: 'message', margin: 0, color: 'var(--text-secondary)', fontSize: '0.875rem', lineHeight: '1rem' },
  '@container (max-width: 19rem)': {
    gridTemplateAreas: '"icon title more" "message message message"',
    '& h2': { fontSize: '1rem' },
    '& > button': { fontSize: '0.875rem' },
  },
  '@container (max-width: 14rem)': { gridTemplateAreas: '"icon title title" "message message more"' },
});

/** The head of a section on an overview page. */
export function SectionHeader(props: SectionHeaderProps) {
  const { title, icon, message, count = 0, showCount, showMoreText, onClickShowMore } = props;
  const { marginTop = 0, marginBottom = 0 } = props;
  return (
    <div style={{ containerType: 'inline-size', marginTop, marginBottom }}>
      <Head>
        {icon && <span style={{ gridArea: 'icon', display: 'flex', marginRight: '0.5rem' }}>{icon}</span>}
        <div
          style={{
            gridArea: message ? 'title' : '1 / 2 / 3',
            display: 'flex',
            flexWrap: 'wrap',
            alignItems: 'baseline',
            columnGap: '0.375rem',
          }}
        >
          <h2>{title}</h2>
          {showCount && (
            <span style={count ? { color: 'var(--text-tertiary)' } : { color: '#bbb', fontWeight: 300 }}>
              ({count})
            </span>
          )}
        </div>
        {message && <p>{message}</p>}
        {showMoreText && <ShowMoreButton text={showMoreText} section={title} onClick={onClickShowMore} />}
      </Head>
    </div>
  );
}
