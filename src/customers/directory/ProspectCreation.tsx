import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AddLinkButton } from '../../controls/AddLinkButton';
import { lazyComponent } from '../../controls/lazyComponent';

const ProspectCreationModal = lazyComponent(
  async () => (await import('../prospects/ProspectCreationModal')).ProspectCreationModal,
);

/** The button for a new prospect, and its form. */
export function ProspectCreation() {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <AddLinkButton title={t('prospect-creation-button-text')} noMargin onClick={() => setIsOpen(true)} />
      <Suspense>
        <ProspectCreationModal $isOpen={isOpen} closeModal={() => setIsOpen(false)} />
      </Suspense>
    </>
  );
}
