import { render, screen } from '@testing-library/react';
import { MemoryRouter, Route, Routes, useNavigate } from 'react-router';
import { expect, test } from 'vitest';
import { useOnChange } from '../../core/page/useOnChange';
import { LogoutScreen } from './LogoutScreen';

function LaterFailure() {
  const navigate = useNavigate();
  useOnChange([], () => void navigate('/logout'));
  return null;
}

test('a user who is signed out twice at the same time still gets to the sign-in', async () => {
  render(
    <MemoryRouter initialEntries={['/logout']}>
      <Routes>
        <Route path="/" element="Sign in" />
        <Route path="/logout" element={<LogoutScreen />} />
      </Routes>
      <LaterFailure />
    </MemoryRouter>,
  );
  expect(await screen.findByText('Sign in')).toBeTruthy();
});
