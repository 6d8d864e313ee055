import { useTranslation } from 'react-i18next';
import { type SortOption, SortOptionsMenu } from '../../../controls/filters/SortOptionsMenu';
import { useIsDavelmoreClient } from '../../../core/config/clientMode';
import { useEnum } from '../../../core/enums/enumHooks';

interface CustomerSortChipProps {
  /** The sort order, as the server takes it. Empty for its own order, by name. */
  sort: string;
  setSort: (sort: string) => void;
  displayStoreScore: boolean;
  zIndex?: number;
}

const sortTexts = {
  name: 'name-asc',
  '-name': 'name-desc',
  city: 'city-asc',
  '-city': 'cit-desc',
  zip: 'zip-asc',
  '-zip': 'zip-desc',
};

const figures = Array.from({ length: 9 }, (_, index) => index + 1);

/** The chip that sorts a list of customers. For some clients, also by the stores' results. */
export function CustomerSortChip({ sort, setSort, displayStoreScore, zIndex }: CustomerSortChipProps) {
  const { t } = useTranslation();
  const isDavelmore = useIsDavelmoreClient();
  const figureNames = useEnum('CmrInfo');

  const bothWays = (value: string, label = ''): SortOption[] => [
    { value, label: `${label} ${t('asc')}` },
    { value: `-${value}`, label: `${label} ${t('desc')}` },
  ];
  const figureOptions = () =>
    figures.flatMap((figure) => bothWays(`cmr-info.n${figure}`, figureNames?.lookupText(`cmrin-n${figure}`)));
  const achievements = () => {
    if (isDavelmore) return [...bothWays('potential.weight', t('ca-potential')), ...figureOptions()];
    return displayStoreScore ? bothWays('shelf-length,name', t('store-score')) : [];
  };

  const sortOptions = [
    ...Object.entries(sortTexts).map(([value, text]) => ({ value, label: t(text) })),
    ...achievements(),
  ];
  return <SortOptionsMenu sortOptions={sortOptions} value={sort || 'name'} changed={setSort} zIndex={zIndex} />;
}
