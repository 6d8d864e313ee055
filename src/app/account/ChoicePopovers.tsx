import Check from '@mui/icons-material/Check';
import { useTranslation } from 'react-i18next';
import { EllipsisText, MenuRow } from '../../controls/lists/ListRows';
import { dimmedSheet, SettingsPopover } from '../../controls/sheets/BottomSheet';
import type { ShelfRecord } from '../../core/records/user';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import type { SettingPopoverProps } from './AddressPopovers';
import { languageOptions } from './languageOptions';
import { PopoverTitle } from './PopoverTitle';
import { changeLanguage, switchCurrentShelf } from './settingsActions';
import { workingShelves } from './workingShelves';

interface ChoicePopoverProps<Value> extends SettingPopoverProps {
  title: string;
  titleId: string;
  options: { value: Value; label: string }[];
  chosen: Value;
  /** Called even when the user chooses the current value again. */
  choose: (value: Value) => void;
  testIds: { list: string; option: string };
}

function ChoicePopover<Value extends string | number>(props: ChoicePopoverProps<Value>) {
  const { anchor, close, title, titleId, options, chosen, choose, testIds } = props;
  return (
    <SettingsPopover {...dimmedSheet(447)} anchorRef={anchor} modalClosed={close}>
      <PopoverTitle>
        <span id={titleId}>{title}</span>
      </PopoverTitle>
      <div
        role="listbox"
        aria-labelledby={titleId}
        data-testid={testIds.list}
        style={{ width: '100%', maxHeight: '60vh', overflowY: 'auto' }}
      >
        {options.map(({ value, label }, position) => (
          <MenuRow
            key={value}
            role="option"
            aria-selected={value === chosen}
            selected={value === chosen}
            $divider={position < options.length - 1}
            onClick={() => {
              close();
              choose(value);
            }}
            data-testid={`${testIds.option}-${position}`}
          >
            <EllipsisText style={value === chosen ? { fontWeight: 'bold' } : undefined}>{label}</EllipsisText>
            {value === chosen && <Check />}
          </MenuRow>
        ))}
      </div>
    </SettingsPopover>
  );
}

export function LanguageChoicePopover(props: SettingPopoverProps) {
  const { t, i18n } = useTranslation();
  return (
    <ChoicePopover
      {...props}
      title={t('language-selection')}
      titleId="language-popup-title"
      options={languageOptions}
      chosen={i18n.language}
      choose={(code) => void changeLanguage(code)}
      testIds={{ list: 'language-modal-list', option: 'language-option' }}
    />
  );
}

/** The popover that chooses the shelf on which the user works; most lists show only its records. */
export function ShelfChoicePopover({ shelves, ...props }: SettingPopoverProps & { shelves: ShelfRecord[] }) {
  const { t } = useTranslation();
  const current = useSelectedShelfUid() ?? 0;
  const offered = workingShelves(shelves);

  const choose = (shelfId: number) => {
    const shelf = offered.find((one) => one['slf-uid'] === shelfId);
    if (shelf && shelfId !== current) void switchCurrentShelf(shelf);
  };

  return (
    <ChoicePopover
      {...props}
      title={t('shelf-choice')}
      titleId="shelf-popup-title"
      options={offered.map((shelf) => ({ value: shelf['slf-uid'] ?? 0, label: shelf.name ?? '' }))}
      chosen={current}
      choose={choose}
      testIds={{ list: 'shelf-modal-list', option: 'shelf-option' }}
    />
  );
}
