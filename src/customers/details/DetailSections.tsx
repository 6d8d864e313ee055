import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { SectionAccordion } from '../../controls/sections/CollapsibleSection';
import { type DetailSource, DetailValue } from './DetailValue';
import { type DetailName, detailLabel } from './detailFields';
import type { DetailSection } from './detailForms';
import { DetailInput } from './editing/DetailInput';
import type { DetailsEdit } from './editing/useDetailsEdit';
import { detailRoom, LabelledDetail } from './LabelledDetail';

interface DetailSectionsProps {
  sections: DetailSection[];
  source: DetailSource;
  edit?: DetailsEdit;
}

const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(min(100%, 19rem), 1fr))',
  columnGap: '2rem',
});

const SideBySide = styled('div')({ display: 'grid', gridTemplateColumns: '1fr 1fr', columnGap: '1rem' });

/** The sections of a customer's details. With `edit`, the fields that may be changed show as inputs. */
export function DetailSections({ sections, source, edit }: DetailSectionsProps) {
  const { t } = useTranslation();
  const draw = (name: DetailName) => <Detail key={name} name={name} source={source} edit={edit} />;
  return sections.map(({ title, columns, below }) => (
    <SectionAccordion key={title} title={t(title)} bodyStyle={{ padding: '0 0.5rem 0.5rem' }}>
      <Columns>
        {columns.map((column) => (
          <div key={column.join()} style={{ minWidth: 0 }}>
            {column.map((row) =>
              Array.isArray(row) ? <SideBySide key={row[0]}>{row.map(draw)}</SideBySide> : draw(row),
            )}
          </div>
        ))}
      </Columns>
      {below?.map(draw)}
    </SectionAccordion>
  ));
}

function Detail({ name, source, edit }: Omit<DetailSectionsProps, 'sections'> & { name: DetailName }) {
  return (
    <div style={detailRoom}>
      {edit?.isEdited(name) ? (
        <DetailInput name={name} edit={edit} />
      ) : (
        <LabelledDetail label={detailLabel(name)}>
          <DetailValue name={name} source={source} />
        </LabelledDetail>
      )}
    </div>
  );
}
