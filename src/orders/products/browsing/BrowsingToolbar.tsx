import GridViewIcon from '@mui/icons-material/GridView';
import ViewListIcon from '@mui/icons-material/ViewList';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { SelectableIconChip } from '../../../controls/buttons/SelectableChip';
import { SearchBox } from '../../../controls/filters/SearchBox';
import { productCountText } from '../../../core/products/productCountText';
import { BarcodeIcon } from '../../../shell/scanners/BarcodeIcon';
import type { Browsing, DisplayMode } from './useBrowsing';

interface BrowsingToolbarProps<T> {
  browsing: Browsing<T>;
  displayMode: DisplayMode;
  setDisplayMode: (mode: DisplayMode) => void;
  searchPlaceholder: string;
  openScanner: () => void;
  hideCount?: boolean;
  /** At the left of the search box. */
  before?: ReactNode;
  /** At the right of the scan button. */
  after?: ReactNode;
}

const Bar = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0.25rem 0.75rem' });

const Group = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: 44 });

/** The bar above the products: search, scan button, count, and the choice between cards and rows. */
export function BrowsingToolbar<T>({ browsing, displayMode, setDisplayMode, ...props }: BrowsingToolbarProps<T>) {
  const { t } = useTranslation();
  const { search, matchCount, totalCount } = browsing;
  const isCounted = !props.hideCount && !browsing.isLoading && !browsing.failure;
  const count = `${search ? `${matchCount} / ` : ''}${productCountText(totalCount)}`;
  const choice = (mode: DisplayMode) => ({
    selected: displayMode === mode,
    onClick: () => setDisplayMode(mode),
    noMarginRight: true,
  });

  return (
    <Bar>
      {props.before}
      <Group style={{ flex: '1 1 14rem', maxWidth: 372, minWidth: 0 }}>
        <SearchBox value={search} onSearch={browsing.setSearch} placeholder={props.searchPlaceholder} height="2rem" />
        <IconButton aria-label={t('scan-br-code')} color="primary" onClick={props.openScanner}>
          <BarcodeIcon />
        </IconButton>
      </Group>
      {props.after}
      <Group style={{ marginLeft: 'auto' }}>
        <Typography variant="body2" role="status" noWrap>
          {isCounted && count}
        </Typography>
        <div style={{ display: 'flex' }}>
          <SelectableIconChip
            {...choice('card')}
            icon={<GridViewIcon fontSize="small" />}
            label={t('display-as-cards')}
            customBorderRadius="3px 0 0 3px"
          />
          <SelectableIconChip
            {...choice('list')}
            icon={<ViewListIcon fontSize="small" />}
            label={t('display-as-rows')}
            customBorderRadius="0 3px 3px 0"
          />
        </div>
      </Group>
    </Bar>
  );
}
