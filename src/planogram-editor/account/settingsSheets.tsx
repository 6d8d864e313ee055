import QrCodeScanner from '@mui/icons-material/QrCodeScanner';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { logError } from '../../core/server/envelope';
import { connexionManager } from '../connection/connexionManager';
import { BriselButton } from '../controls/BriselButton';
import { BriselFormInput } from '../controls/BriselFormInput';
import { briselNotify } from '../controls/BriselToast';
import { FloatingDialogSheet, type SheetAnchoring } from '../filters/FloatingDialogSheet';
import { OptionRow, SheetTitle } from '../filters/sheetParts';
import { changeCurrentShelf } from '../session/session';
import { useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectCurrentShelf, selectWorkingShelves } from '../store/selectors';
import { getAppLanguage } from '../texts/briselI18n';
import { changeAppLanguage, supportedLanguages } from '../texts/loadLanguage';
import { tellShelfFailure } from './signIn';

interface ChoiceSheetProps<Option> extends SheetAnchoring {
  title: string;
  options: readonly Option[];
  isChosen: (option: Option) => boolean;
  choose: (option: Option) => void;
}

function ChoiceSheet<Option extends { name: string }>({
  title,
  options,
  isChosen,
  choose,
  ...anchoring
}: ChoiceSheetProps<Option>) {
  return (
    <FloatingDialogSheet label={title} width={447} {...anchoring}>
      <SheetTitle>{title}</SheetTitle>
      {options.map((option) => (
        <OptionRow
          key={option.name}
          label={option.name}
          isChosen={isChosen(option)}
          onClick={() => {
            anchoring.close();
            choose(option);
          }}
        />
      ))}
    </FloatingDialogSheet>
  );
}

export function LanguageModal(anchoring: SheetAnchoring) {
  const { t } = useTranslation();
  const tellFailure = (failure: unknown) => {
    logError(failure);
    briselNotify('error', t('general:load-failed'));
  };
  return (
    <ChoiceSheet
      {...anchoring}
      title={t('session:language-selection')}
      options={supportedLanguages}
      isChosen={({ code }) => code === getAppLanguage()}
      choose={({ code }) => void changeAppLanguage(code).catch(tellFailure)}
    />
  );
}

export function ShelfModal(anchoring: SheetAnchoring) {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const shelves = useBriselSelector(selectWorkingShelves);
  const current = useBriselSelector(selectCurrentShelf);
  return (
    <ChoiceSheet
      {...anchoring}
      title={t('session:choose-a-shelf')}
      options={shelves}
      isChosen={(shelf) => shelf['slf-uid'] === current?.['slf-uid']}
      choose={(shelf) => void changeCurrentShelf(dispatch, shelf).catch(tellShelfFailure)}
    />
  );
}

interface ServerUrlModalProps extends SheetAnchoring {
  submit: (typed: string) => void;
  scan: () => void;
}

export function ServerUrlModal({ submit, scan, ...anchoring }: ServerUrlModalProps) {
  const { t } = useTranslation();
  const current = connexionManager.serverUrl ?? '';
  const [typed, setTyped] = useState(current);

  return (
    <FloatingDialogSheet label={t('session:server-url')} {...anchoring}>
      <SheetTitle>{t('session:server-url')}</SheetTitle>
      <form
        noValidate
        onSubmit={(event) => {
          event.preventDefault();
          anchoring.close();
          submit(typed);
        }}
      >
        <Typography variant="body2">{t('session:change-url-title')}</Typography>
        <BriselFormInput
          inputType="text"
          inputMode="url"
          label={t('session:orlatek-server-url')}
          value={typed}
          changed={setTyped}
        />
        <Box
          sx={{
            display: 'flex',
            flexDirection: { xs: 'column', sm: 'row' },
            justifyContent: 'space-between',
            alignItems: 'center',
            gap: '0.5rem',
          }}
        >
          <BriselButton
            variant="outlined"
            startIcon={<QrCodeScanner />}
            onClick={() => {
              anchoring.close();
              scan();
            }}
          >
            {t('session:scan-qr')}
          </BriselButton>
          <Typography variant="body2">{t('general:or')}</Typography>
          <BriselButton type="submit" disabled={typed === current}>
            {t('session:submit-url')}
          </BriselButton>
        </Box>
      </form>
    </FloatingDialogSheet>
  );
}
