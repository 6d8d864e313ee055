import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useEffect, useState } from 'react';
import { Logo } from '../../../controls/Logo';
import { appName } from '../../../core/config/edition';
import { hostBridge } from '../../../core/connection/hostBridge';
import { appVersion } from '../../../core/server/apiHeaders';
import { logError } from '../../../core/server/envelope';

function useNativeVersion(): string {
  const [version, setVersion] = useState('');
  useEffect(() => {
    hostBridge?.GetVersion().then((answer) => setVersion(answer ?? ''), logError);
  }, []);
  return version || '_._._';
}

/** The versions of the app and of the native library under it, which the support asks for. */
export function VersionFooter() {
  const nativeVersion = useNativeVersion();
  return (
    <Box component="footer" sx={{ mt: 'auto', p: '1rem' }}>
      <div style={{ height: 32 }}>
        <Logo version="corvia" noClick />
      </div>
      <Typography variant="body2" sx={{ mt: '0.5rem', color: 'var(--action)' }}>
        {appName} {appVersion}
      </Typography>
      {hostBridge && <Typography variant="body2">Tarnil {nativeVersion}</Typography>}
    </Box>
  );
}
