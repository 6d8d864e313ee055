import Typography from '@mui/material/Typography';
import { Suspense } from 'react';
import { lazyComponent } from '../../../controls/lazyComponent';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { logError } from '../../../core/server/envelope';
import { translator } from '../../../core/translator';
import { loadEngineTexts } from '../form/engineTexts';
import type { QuestionnaireFormProps } from '../form/QuestionnaireForm';

const fetchTexts = () => loadEngineTexts(translator.language);

// Loaded lazily, because the form engine is the app's heaviest download: the screen and its "close" do not wait for it.
const QuestionnaireForm = lazyComponent(async () => {
  const [{ QuestionnaireForm }] = await Promise.all([import('../form/QuestionnaireForm'), fetchTexts()]);
  return QuestionnaireForm;
});

/** Loads the form engine while the records are read. When the engine cannot be loaded, the form itself shows that. */
export async function readWithEngine<T>(reading: Promise<T>): Promise<T> {
  // Asks for the engine's texts each time, because the language may have changed since the engine was loaded.
  const [records] = await Promise.all([
    reading,
    Promise.all([QuestionnaireForm.preload(), fetchTexts()]).catch(logError),
  ]);
  return records;
}

interface FormAreaProps extends Omit<QuestionnaireFormProps, 'definition'> {
  reading: { isLoading: boolean; failure?: Error; retry(): unknown };
  definition?: QuestionnaireFormProps['definition'];
  /** The text for a questionnaire that has no form. */
  noneText: string;
}

/** The form, or in its place a failure, placeholders or `noneText`. */
export function FormArea({ reading, definition, noneText, ...form }: FormAreaProps) {
  const placeholders = (
    <div style={{ padding: '1rem' }}>
      <ListSkeleton count={4} />
    </div>
  );
  if (reading.failure) return <LoadFailure failure={reading.failure} retry={reading.retry} />;
  if (reading.isLoading) return placeholders;
  if (!definition) return <Typography sx={{ padding: '3rem 1rem', textAlign: 'center' }}>{noneText}</Typography>;
  return (
    <Suspense fallback={placeholders}>
      <QuestionnaireForm definition={definition} {...form} />
    </Suspense>
  );
}
