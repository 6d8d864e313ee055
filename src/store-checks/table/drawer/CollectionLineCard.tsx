import ArrowDownward from '@mui/icons-material/ArrowDownward';
import ArrowUpward from '@mui/icons-material/ArrowUpward';
import VerticalAlignBottom from '@mui/icons-material/VerticalAlignBottom';
import VerticalAlignTop from '@mui/icons-material/VerticalAlignTop';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { DeleteEntry, MenuEntry } from '../../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../../controls/lists/MoreActionsButton';
import { CollectionLineImage } from '../../collections/lines/CollectionLineImage';
import {
  CommercialPriority,
  LineButton,
  LineFacts,
  type LineProps,
  Trademark,
} from '../../collections/lines/lineParts';
import { FlagChips } from '../FlagChips';

interface CollectionLineCardProps extends LineProps {
  /** The line's place along the shelf, from 0. */
  index: number;
  canEdit: boolean;
  canMove: boolean;
  onClick: () => void;
  move: (target: number) => void;
  askToDelete: () => void;
}

const moves = [
  { text: 'top-of-the-list', Icon: VerticalAlignTop, by: Number.NEGATIVE_INFINITY },
  { text: 'move-up-one-line', Icon: ArrowUpward, by: -1 },
  { text: 'move-down-one-line', Icon: ArrowDownward, by: 1 },
  { text: 'end-of-the-list', Icon: VerticalAlignBottom, by: Number.POSITIVE_INFINITY },
];

/** The product of the line in the drawer, and the menu that moves or deletes the line. */
export function CollectionLineCard({
  line,
  index,
  canEdit,
  canMove,
  onClick,
  move,
  askToDelete,
}: CollectionLineCardProps) {
  const { t } = useTranslation();
  return (
    <div style={{ position: 'relative', marginBottom: '0.5rem' }}>
      <CollectionLineImage line={line} size="drawer" number={index + 1} />
      <div style={{ display: 'flex', alignItems: 'center' }}>
        <LineButton type="button" onClick={onClick}>
          {line['prd-name']}
        </LineButton>
        <MoreActionsButton of={line['prd-name']} disabled={!canEdit}>
          {(run) => (
            <>
              <Typography sx={{ padding: '0.5rem 1rem', fontWeight: 700 }}>{t('move-to')}</Typography>
              {!canMove && (
                <Typography
                  variant="body2"
                  sx={{ maxWidth: '17rem', padding: '0 1rem', color: 'var(--text-tertiary)' }}
                >
                  {t('please-disable-filters-and-sort-to-move-product')}
                </Typography>
              )}
              {moves.map(({ text, Icon, by }, rank) => (
                <MenuEntry
                  key={text}
                  icon={<Icon />}
                  text={t(text)}
                  disabled={!canMove}
                  $divider={rank === moves.length - 1}
                  onClick={run(() => move(index + by))}
                />
              ))}
              <DeleteEntry onClick={run(askToDelete)} />
            </>
          )}
        </MoreActionsButton>
      </div>
      <div style={{ display: 'grid', gap: '0.35rem' }}>
        <LineFacts>
          <span>{line['prd-code']}</span>
          <Trademark line={line} />
          <CommercialPriority line={line} />
        </LineFacts>
        <FlagChips line={line} />
      </div>
    </div>
  );
}
