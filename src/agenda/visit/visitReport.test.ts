import { expect, test } from 'vitest';
import { answerRequests, record } from '../../../tests/support/unit/answerRequests';
import type { VisitRecord } from '../../core/records/visit';
import { draftNamed } from '../../core/store/drafts';
import { reportDraftName, saveTypedReport } from './visitReport';

test('text that is typed into a report while a validation sends it is kept', async () => {
  const visit = { '@rel': 'customer-interaction', 'id-resource': '1,1' } as VisitRecord;
  const report = draftNamed<string>(reportDraftName(visit));
  const typeOn = () => {
    report.write('Vu le gérant, absent demain');
    return record(visit);
  };
  answerRequests({ 'customer-interaction/1,1?': typeOn });

  report.write('Vu le gérant');
  await saveTypedReport(visit);
  expect(report.read()).toBe('Vu le gérant, absent demain');
  report.forget();
});
