import { styled } from '@mui/material/styles';
import homeHeaderImage from './backgroundCorvia.svg?no-inline';

/** The background has the colour of the picture's sky, so that the tagline can be read before the picture loads. */
const Band = styled('div')({
  display: 'flex',
  alignItems: 'center',
  width: '100%',
  aspectRatio: '31 / 9',
  maxHeight: '36dvh',
  overflow: 'hidden',
  background: `var(--primary) url("${homeHeaderImage}") right bottom / cover no-repeat`,
});

const Tagline = styled('h1')({
  margin: '0 0 2% 5%',
  color: '#fff',
  fontSize: 'clamp(0.9375rem, 2.9vw, 2.5rem)',
  lineHeight: 1.25,
  '& > span': { display: 'block', fontWeight: 400 },
});

/** The head of the home screen when it shows no news. The tagline is the same in every language. */
export const HomeBand = () => (
  <Band>
    <Tagline lang="en">
      Every store well served <span>day after day</span>
    </Tagline>
  </Band>
);
