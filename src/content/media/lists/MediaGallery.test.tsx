import { screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test } from 'vitest';
import { answerRequests, list } from '../../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../../tests/support/unit/renderInApp';
import { latestActivities } from '../../../customers/activities/activityFilter';
import { MediaGallery } from './MediaGallery';

const themes = list(
  { 'dtb-id': 0, 'dccla-uid': 1, name: 'Rayon' },
  { 'dtb-id': 0, 'dccla-uid': 2, name: 'Sucré', 'dtb-up-id': 0, 'dccla-up-uid': 1 },
);
const picture = (uid: number, day: string, theme: number | null) => ({
  '@href': `/media/1,${uid}`,
  'id-resource': `1,${uid}`,
  'doc-uid': uid,
  'doc-creation-date': `2024-05-${day} 10:00:00`,
  'dccla-dtb-id': 0,
  'dccla-uid': theme,
});
const pictures = list(picture(1, '02', 2), picture(2, '03', null), picture(3, '01', 1), picture(4, '02', 1));
const may = { startDate: new Date(2024, 4, 1), endDate: new Date(2024, 4, 31) };

test.each<[string, Partial<ComponentProps<typeof MediaGallery>>, string, number[]]>([
  [
    'among the "last activities" the device finds the pictures of a theme',
    { cmrUid: '7', dcclaUid: '1' },
    'count=12&customer=7&offset=0',
    [4, 1, 3],
  ],
  [
    'within a period the server finds them',
    { cmrUid: '7', dcclaUid: '1', advancedFilter: may },
    'count=12&customer=7&doc-class-up=0,1&offset=0&doc-creation-date>=2024-05-01&doc-creation-date<=2024-05-31',
    [2, 4, 1, 3],
  ],
  [
    'on a visit all pictures show, whatever their theme and day',
    { idResource: '1,9', hideFilters: true, dcclaUid: '1', advancedFilter: may },
    'count=12&context=customer-interaction:1,9&offset=0',
    [2, 4, 1, 3],
  ],
])('%s', async (_, props, query, shown) => {
  const sent = answerRequests({ 'media-hierarchy': themes, 'media?': pictures });
  renderInApp(
    <MediaGallery advancedFilter={latestActivities()} advancedFilterAll={() => {}} setDcclaUid={() => {}} {...props} />,
  );
  const links = () => screen.getAllByRole('link').map((link) => link.getAttribute('href'));
  await waitFor(() => expect(links()).toEqual(shown.map((uid) => `/media/1,${uid}`)));
  const asked = sent.filter((path) => path.startsWith('media?')).map((path) => path.replace(/&dbl-type=\w+/g, ''));
  expect(asked).toEqual([`media?${query}&doc-format=image%2F%25&format=json`]);
});
