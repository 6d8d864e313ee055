import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import type { PlanogramMass, PlanogramShelf } from '../model/planogram';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import {
  selectFamilyWidthInFurniture,
  selectFurnitureShelvesWidth,
  selectShelfFreeWidth,
} from '../store/elementSelectors';
import { FamilySquare } from './FamilySquare';
import { MillimetreSlider, mmToCm } from './LengthSliders';

const percent = (part: number, whole: number) => `${whole === 0 ? 0 : Math.round((part * 100) / whole)} %`;

function Section({ title, children }: { title: string; children: React.ReactNode }) {
  return (
    <section style={{ padding: '0 1rem 0.5rem' }}>
      <Typography variant="overline" component="h3">
        {title}
      </Typography>
      {children}
    </section>
  );
}

interface MassDetailsProps {
  mass: PlanogramMass;
  shelf: PlanogramShelf;
  readOnly: boolean;
}

export function MassDetails({ mass, shelf, readOnly }: MassDetailsProps) {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const freeWidth = useBriselSelector(selectShelfFreeWidth(shelf.uid)) ?? 0;
  const shelvesWidth = useBriselSelector(selectFurnitureShelvesWidth(shelf.furnitureId));
  const familyWidth = useBriselSelector(selectFamilyWidthInFurniture(shelf.furnitureId, mass.familyCode));

  return (
    <>
      <Typography
        component="h2"
        sx={{
          padding: '0.5rem',
          textAlign: 'center',
          fontWeight: 'bold',
          backgroundColor: 'var(--very-light-grey)',
          borderBottom: '1px solid var(--dark-grey)',
        }}
      >
        {t('BRS:Details')}
      </Typography>
      <Section title={t('BRS:Masse')}>
        <div style={{ display: 'flex', alignItems: 'center', gap: '0.75rem' }}>
          <FamilySquare color={mass.color} size="3rem" />
          {mass.name}
        </div>
      </Section>
      <Divider />
      <Section title={t('BRS:Etagere')}>
        <Typography variant="body2">
          {t('BRS:Largeur')} {mmToCm(shelf.width)} cm
        </Typography>
        <MillimetreSlider
          title={t('BRS:Allocation')}
          value={mass.width}
          disabled={readOnly}
          config={{ min: 0, max: mass.width + Math.max(0, freeWidth), step: 10 }}
          setValue={(width) => dispatch(briselActions.setMassWidth([mass.uid, width]))}
        />
        <Typography variant="body2">
          {t('BRS:Repartition_de_la_masse')} {percent(mass.width, shelf.width)}
        </Typography>
      </Section>
      <Divider />
      <Section title={t('BRS:Meuble')}>
        <Typography variant="body2">
          {t('BRS:Largeur_totale_etageres')} {mmToCm(shelvesWidth)} cm
        </Typography>
        <Typography variant="body2">
          {t('BRS:Repartition_masse_pourcent')} {percent(familyWidth, shelvesWidth)}
        </Typography>
      </Section>
    </>
  );
}
