import SearchIcon from '@mui/icons-material/Search';
import { styled } from '@mui/material/styles';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BarIconButton } from '../../controls/buttons/TouchIconButton';
import { SearchBox } from '../../controls/filters/SearchBox';
import { BarcodeIcon } from '../../shell/scanners/BarcodeIcon';
import { BarcodeScanOverlay } from '../../shell/scanners/ScanOverlays';
import type { ShownLine } from '../collections/lines/lineFilters';
import type { LineProps } from '../collections/lines/lineParts';
import { presenceByShelves } from '../collections/lines/lineRules';
import { CheckProvider } from '../collections/open/CheckProvider';
import { goToFirstMatch } from '../collections/open/checkActions';
import { useOpenCheck } from '../collections/open/useOpenCheck';
import { usePreviousCheck } from '../collections/open/usePreviousCheck';
import { FamilyCollectionEntry } from './FamilyCollectionEntry';
import { GuidedList } from './GuidedList';
import { GuidedScreen } from './GuidedScreen';
import { GuidedSteps } from './GuidedSteps';
import { FamilyCollectionProductRow } from './listedLines';
import { useGuide } from './useGuide';

/** The guided screen of a check by family: one family at a time. */
export const MentrelFamilyCollectionScreen = () => (
  <CheckProvider>
    <FamilyScreen />
  </CheckProvider>
);

const SearchRow = styled('div')({
  display: 'flex',
  flexShrink: 0,
  alignItems: 'center',
  gap: '0.5rem',
  height: 60,
  padding: '0 max(1rem, (100% - 75rem) / 2)',
  overflow: 'hidden',
  transition: 'height 0.25s, opacity 0.25s, visibility 0.25s',
  '&[inert]': { height: 0, opacity: 0, visibility: 'hidden' },
});

const Entry = ({ line }: LineProps) => (
  <div style={{ maxWidth: '40rem', margin: '0 auto' }}>
    <FamilyCollectionEntry line={line} shelvesChange={(count) => ({ ...presenceByShelves(count), value3: count })} />
  </div>
);

function FamilyScreen() {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const guide = useGuide({ isFamily: true });
  usePreviousCheck(true);
  const [search, keepSearch] = useState('');
  const [isSearching, setIsSearching] = useState(false);
  const [isScanning, setIsScanning] = useState(false);
  const { openLine } = guide;
  const open = useCallback(({ index }: ShownLine) => openLine(index), [openLine]);

  const setSearch = (text: string) => {
    keepSearch(text);
    goToFirstMatch(check, { search: text });
  };
  // A search that cannot be seen must not go on hiding families.
  const toggleSearch = () => {
    setIsSearching(!isSearching);
    keepSearch('');
  };
  const restoreSearch = (text: string) => {
    setIsSearching(text !== '');
    keepSearch(text);
  };
  const searchButton = (
    <BarIconButton aria-label={t('search')} aria-expanded={isSearching} onClick={toggleSearch}>
      <SearchIcon />
    </BarIconButton>
  );

  return (
    <GuidedScreen
      guide={guide}
      filter={search}
      restoreFilter={restoreSearch}
      title={t('collection')}
      listButtons={searchButton}
    >
      {guide.showsList ? (
        <>
          <SearchRow inert={!isSearching}>
            <SearchBox
              key={String(isSearching)}
              value={search}
              onSearch={setSearch}
              placeholder={t('search')}
              pause={1000}
            />
            <BarIconButton aria-label={t('scan-br-code')} onClick={() => setIsScanning(true)}>
              <BarcodeIcon />
            </BarIconButton>
          </SearchRow>
          <GuidedList guide={guide} filter={{ search }}>
            {(shown, isCurrent) => (
              <FamilyCollectionProductRow
                key={shown.product['prd-code']}
                {...{ shown, isCurrent }}
                open={guide.canEdit ? open : undefined}
              />
            )}
          </GuidedList>
        </>
      ) : (
        <GuidedSteps guide={guide} Entry={Entry} />
      )}
      <BarcodeScanOverlay show={isScanning} setShow={setIsScanning} setValue={setSearch} />
    </GuidedScreen>
  );
}
