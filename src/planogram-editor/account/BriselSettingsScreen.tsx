import ChevronRight from '@mui/icons-material/ChevronRight';
import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { logError } from '../../core/server/envelope';
import { fullName } from '../../core/values/people';
import { connexionManager } from '../connection/connexionManager';
import { BriselButton } from '../controls/BriselButton';
import { briselNotify } from '../controls/BriselToast';
import type { SheetAnchoring } from '../filters/FloatingDialogSheet';
import { SheetRow } from '../filters/sheetParts';
import { briselAppVersion, releaseChannel } from '../launch/buildSettings';
import { BriselInitialsAvatar } from '../layout/BriselInitialsAvatar';
import { BriselScreenLayout } from '../layout/BriselScreenLayout';
import { BriselPaperCard } from '../layout/cards';
import { BriselAppIcon, BriselAppLogo } from '../layout/logos';
import { useGoBack } from '../layout/useGoBack';
import { closeSession } from '../session/session';
import { useBriselDispatch, useBriselSelector } from '../store/briselStore';
import type { BriselUser } from '../store/editorState';
import { selectCurrentShelf, selectUser, selectWorkingShelves } from '../store/selectors';
import { getAppLanguage } from '../texts/briselI18n';
import { supportedLanguages } from '../texts/loadLanguage';
import { BriselQrScanScreen } from './BriselQrScanScreen';
import { updateServerUrl } from './serverUrl';
import { LanguageModal, ServerUrlModal, ShelfModal } from './settingsSheets';

const releaseChannelColors: Record<string, string> = {
  alpha: 'var(--release-alpha)',
  beta: 'var(--release-beta)',
  official: 'var(--release-official)',
};

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  maxWidth: '30rem',
  minHeight: '100%',
  margin: 'auto',
  padding: '1rem',
});

const Centred = styled('div')({
  display: 'grid',
  justifyItems: 'center',
  gap: '0.4rem',
  padding: '1rem',
  textAlign: 'center',
});

export function BriselSettingsScreen() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const user = useBriselSelector(selectUser);
  const shelves = useBriselSelector(selectWorkingShelves);
  // Without a shelf the user does not count as signed in.
  const shelf = useBriselSelector(selectCurrentShelf);
  const [isScanning, setScanning] = useState(false);
  const { withUserAuth, mode, serverUrl } = connexionManager;
  const language = supportedLanguages.find(({ code }) => code === getAppLanguage());

  const goToStart = () => void navigate('/', { replace: true });
  const takeTyped = (text: string) => {
    if (!updateServerUrl(dispatch, text.toLowerCase())) return;
    briselNotify('success', t('session:server-url-changed'));
    goToStart();
  };
  const takeScanned = (text: string) => {
    if (updateServerUrl(dispatch, text)) goToStart();
    else setScanning(false);
  };
  const logout = () => {
    // `closeSession` forgets token and password at once, so the user need not wait for the server's answer.
    closeSession(dispatch).catch(logError);
    void navigate('/login', { replace: true });
  };

  if (isScanning) return <BriselQrScanScreen onSuccess={takeScanned} onClose={() => setScanning(false)} />;
  return (
    <BriselScreenLayout title={t('session:settings')} onGoBack={shelf ? goBack : goToStart}>
      <Column>
        {shelf && user && <BriselUserCard user={user} />}
        <BriselPaperCard sx={{ flex: 'none', paddingInline: '0.5rem' }}>
          {withUserAuth && mode === 'online' && (
            <SettingsRow title={t('session:server-url')} subtitle={serverUrl}>
              {(anchoring) => <ServerUrlModal {...anchoring} submit={takeTyped} scan={() => setScanning(true)} />}
            </SettingsRow>
          )}
          {shelf && (
            <SettingsRow title={t('session:shelf')} subtitle={shelf.name} disabled={shelves.length < 2}>
              {(anchoring) => <ShelfModal {...anchoring} />}
            </SettingsRow>
          )}
          <SettingsRow title={t('session:language')} subtitle={language?.name}>
            {(anchoring) => <LanguageModal {...anchoring} />}
          </SettingsRow>
          {withUserAuth && (
            <Box sx={{ padding: '0.5rem', textAlign: 'center' }}>
              <BriselButton
                variant="text"
                bgColor={shelf ? '--action' : '--text-disabled'}
                disabled={!shelf}
                onClick={logout}
              >
                <b>{t('session:logout')}</b>
              </BriselButton>
            </Box>
          )}
        </BriselPaperCard>
        <Centred sx={{ marginTop: 'auto' }}>
          <BriselAppIcon height={57} />
          <BriselAppLogo height={26} />
          <Typography sx={{ fontWeight: 'bold' }}>{new Date().getFullYear()}</Typography>
          <Typography variant="body2" sx={{ color: releaseChannelColors[releaseChannel] ?? 'var(--release-dev)' }}>
            {t('session:version')} {briselAppVersion}
          </Typography>
        </Centred>
      </Column>
    </BriselScreenLayout>
  );
}

const BriselUserCard = ({ user }: { user: BriselUser }) => (
  <Centred>
    <BriselInitialsAvatar numberId={user['usr-uid']} name={fullName(user)} size={60} />
    <Typography sx={{ fontWeight: 'bold' }}>{fullName(user)}</Typography>
    <Typography variant="body2">{user['user-position']?.name}</Typography>
  </Centred>
);

interface SettingsRowProps {
  title: string;
  subtitle?: string;
  disabled?: boolean;
  /** The sheet that changes the setting. */
  children: (anchoring: SheetAnchoring) => React.ReactNode;
}

function SettingsRow({ title, subtitle, disabled, children }: SettingsRowProps) {
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  return (
    <>
      <SheetRow aria-haspopup="dialog" disabled={disabled} onClick={(event) => setAnchor(event.currentTarget)}>
        <Box component="span" sx={{ display: 'grid' }}>
          <b>{title}</b>{' '}
          <Typography variant="body2" component="span" noWrap>
            {subtitle}
          </Typography>
        </Box>
        <ChevronRight fontSize="small" />
      </SheetRow>
      {children({ anchor, close: () => setAnchor(null) })}
    </>
  );
}
