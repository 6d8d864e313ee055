import '../../../src/app/page.css';
import Box from '@mui/material/Box';
import { ThemeProvider } from '@mui/material/styles';
import { StrictMode, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { BrowserRouter, Route, Routes, useNavigate, useParams } from 'react-router';
import { appTheme } from '../../../src/app/appTheme';
import { getConnectionManager } from '../../../src/core/connection/connectionManager';
import { apiClient } from '../../../src/core/server/apiClient';
import { loginWithPassword } from '../../../src/core/session/session';
import { appStore } from '../../../src/core/store/appStore';
import { translator } from '../../../src/core/translator';
import { MainLayout } from '../../../src/shell/MainLayout';
import { ServiceUnavailableScreen } from '../../../src/shell/ServiceUnavailableScreen';
import { Toasts } from '../../../src/shell/Toasts';
import { AppointmentForm } from './AppointmentForm';
import { StoreList } from './StoreList';
import { StoreSheet } from './StoreSheet';

function KeyedStoreSheet() {
  const { id = '' } = useParams();
  return <StoreSheet key={id} id={id} />;
}

function Screens() {
  const navigate = useNavigate();
  useEffect(() => apiClient.setNavigate(navigate), [navigate]);
  return (
    <Box sx={{ display: 'flex', flexDirection: 'row-reverse' }}>
      <MainLayout>
        <Routes>
          <Route path="/" element={<StoreList />} />
          <Route path="/store/:id" element={<KeyedStoreSheet />} />
          <Route path="/store/:id/appointment" element={<AppointmentForm />} />
          <Route path="/service-unavailable" element={<ServiceUnavailableScreen />} />
        </Routes>
      </MainLayout>
      <Toasts />
    </Box>
  );
}

await translator.changeLanguage('fr');
await getConnectionManager();
await loginWithPassword('demo', 'corvia');

createRoot(document.getElementById('root') as HTMLElement).render(
  <StrictMode>
    <BrowserRouter>
      <Provider store={appStore}>
        <ThemeProvider theme={appTheme}>
          <Screens />
        </ThemeProvider>
      </Provider>
    </BrowserRouter>
  </StrictMode>,
);
