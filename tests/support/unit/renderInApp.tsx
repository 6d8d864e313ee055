import { createTheme, ThemeProvider } from '@mui/material/styles';
import { render } from '@testing-library/react';
import { type ReactNode, useEffect } from 'react';
import { Provider } from 'react-redux';
import { MemoryRouter, useLocation } from 'react-router';
import { appStore } from '../../../src/core/store/appStore';

const theme = createTheme();

function Address({ onChange }: { onChange: (path: string) => void }) {
  const { pathname } = useLocation();
  useEffect(() => onChange(pathname));
  return null;
}

/** Renders a component with the app's store and routes. `opened.path` is the route that is open. */
export function renderInApp(content: ReactNode, route = '/') {
  const opened = { path: route };
  const view = render(
    <Provider store={appStore}>
      <MemoryRouter initialEntries={[route]}>
        <ThemeProvider theme={theme}>{content}</ThemeProvider>
        <Address
          onChange={(path) => {
            opened.path = path;
          }}
        />
      </MemoryRouter>
    </Provider>,
  );
  return { ...view, opened };
}
