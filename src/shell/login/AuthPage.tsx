import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { Logo } from '../../controls/Logo';
import { SurfaceBox } from '../../controls/SurfaceBox';
import { useHiddenMenu } from '../screen/useHiddenMenu';

/** The whole window behind the card of a page that needs no signed-in user. */
const AuthPageBackdrop = styled('div')({
  position: 'fixed',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'safe center',
  // Room for the disc above the card and the maker's logo below it, also with the keyboard open.
  padding: '5rem 0 4rem',
  boxSizing: 'border-box',
  overflowY: 'auto',
  backgroundColor: 'var(--background-color)',
});

const AuthPageCard = styled(SurfaceBox)({
  position: 'relative',
  zIndex: 1,
  boxSizing: 'border-box',
  width: '80%',
  maxWidth: '30rem',
  padding: '2rem',
  textAlign: 'center',
  border: 0,
  boxShadow: 'none',
});

const AuthPageLogo = styled('div')({
  width: '5rem',
  height: '5rem',
  margin: '-4rem auto 0',
  overflow: 'hidden',
  borderRadius: '50%',
  backgroundColor: '#fff',
  '& svg, & img': { width: '100%' },
});

/** The app's name at the head of a form. */
export const AuthPageBrand = () => (
  <div style={{ display: 'flex', justifyContent: 'center', height: 50 }}>
    <div>
      <Logo version="corvia" height={50} noClick />
    </div>
  </div>
);

/** The text that says what went wrong, or what is missing, on a page without a signed-in user. */
export const ActionColorText = styled('p')({ margin: '0.75rem 0', color: 'var(--action)' });

/** The frame of a page that needs no signed-in user: a card with the app's mark above and the maker's logo below it. */
export function AuthPage({ children }: { children?: ReactNode }) {
  useHiddenMenu();
  return (
    <AuthPageBackdrop>
      <AuthPageCard>
        <AuthPageLogo>
          <Logo version="corvia-icon" noClick />
        </AuthPageLogo>
        {children}
      </AuthPageCard>
      <div style={{ position: 'fixed', bottom: 20, height: 40 }}>
        <Logo version="black" height={40} noClick />
      </div>
    </AuthPageBackdrop>
  );
}
