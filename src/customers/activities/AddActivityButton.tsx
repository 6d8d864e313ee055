import Add from '@mui/icons-material/Add';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { AddLinkButton } from '../../controls/buttons/AddLinkButton';
import { FloatingActionButton } from '../../controls/buttons/FloatingActionButton';
import type { Identified } from '../../core/lists/recordLists';
import type { ActivityCreation, ActivityProps } from './activityKind';

interface AddActivityButtonProps {
  creation: ActivityCreation<Identified>;
  screen: ActivityProps<Identified>;
  /** Over the full page, in place of under the section of an overview. */
  isFloating?: boolean;
}

const pill = { marginTop: '0.5rem', border: '1px solid var(--btn-border-color)', borderRadius: 22 };

/** Adds a record of one kind, the way that its row tells. */
export function AddActivityButton({ creation, screen, isFloating = false }: AddActivityButtonProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const [isOpen, setIsOpen] = useState(false);
  const isAllowed = creation.isAllowed(screen.host, screen.list);
  if ('Button' in creation) {
    return (
      <Suspense>
        <creation.Button {...screen} isAllowed={isAllowed} isFloating={isFloating} />
      </Suspense>
    );
  }

  const text = t(creation.text);
  const start = () => ('create' in creation ? void creation.create({ ...screen, navigate }) : setIsOpen(true));
  return (
    <>
      {isFloating ? (
        <FloatingActionButton icon={<Add />} label={text} disabled={!isAllowed} onClick={start} />
      ) : (
        <AddLinkButton title={text} disabled={!isAllowed} onClick={start} noMargin style={pill} />
      )}
      {isOpen && 'Dialog' in creation && (
        <Suspense>
          <creation.Dialog {...screen} close={() => setIsOpen(false)} />
        </Suspense>
      )}
    </>
  );
}
