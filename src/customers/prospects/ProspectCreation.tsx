import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AddLinkButton } from '../../controls/buttons/AddLinkButton';
import { lazyComponent } from '../../controls/lazyComponent';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';

const ProspectCreationModal = lazyComponent(
  async () => (await import('./ProspectCreationModal')).ProspectCreationModal,
);

/**
 * The button that opens the form for a new prospect. Disabled without a selected shelf, to which the prospect will
 * belong.
 */
export function ProspectCreation() {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const hasShelf = useSelectedShelfUid() !== undefined;
  return (
    <>
      <AddLinkButton
        title={t('prospect-creation-button-text')}
        noMargin
        disabled={!hasShelf}
        onClick={() => setIsOpen(true)}
      />
      <Suspense>{isOpen && <ProspectCreationModal $isOpen closeModal={() => setIsOpen(false)} />} </Suspense>
    </>
  );
}
