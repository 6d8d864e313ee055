import { styled } from '@mui/material/styles';
import { Suspense, useState } from 'react';
import { lazyComponent } from '../../controls/lazyComponent';
import { AgendaOfDayWidget } from './AgendaOfDayWidget';
import { HomeBand } from './HomeBand';
import { HomeNews } from './HomeNews';
import { ActivityTiles, CustomerTiles } from './HomeTiles';
import { type HomeViewName, useDashboard } from './useDashboard';
import { HomeView } from './views/HomeView';

const SendMessageButton = lazyComponent(
  async () => (await import('../../content/messages/writing/SendMessageButton')).SendMessageButton,
  { isOptional: true },
);

const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  alignItems: 'start',
  columnGap: '1rem',
  padding: '0.5rem 0.5rem 2rem',
  '@media (min-width: 600px)': {
    gridTemplateColumns: 'minmax(17rem, 1fr) minmax(0, 2fr)',
    padding: '0.5rem 1rem 2rem',
  },
});

/** Holds the message button: in the top bar where that has room, otherwise in a row reserved before it loads. */
const MessagePlace = styled('div')({
  height: '3.25rem',
  '& > .button': { padding: '0.5rem 0.5rem 0', textAlign: 'end', whiteSpace: 'nowrap' },
  '@media (min-width: 720px)': {
    height: 0,
    '& > .button': { position: 'fixed', top: 6, right: '10.5rem', zIndex: 10, padding: 0 },
  },
});

/** The user's day and his sector. Shows at once, before any answer, and each section fills by itself. */
export function HomeDashboard({ usrUid }: { usrUid: string }) {
  const dashboard = useDashboard(usrUid);
  const [view, setView] = useState<HomeViewName>();
  const { messaging, newsfeed } = dashboard.config;

  return (
    <>
      <div inert={view !== undefined}>
        {!newsfeed.showModule && <HomeBand />}
        {messaging.showModule && (
          <MessagePlace>
            <Suspense>
              <SendMessageButton className="button" />
            </Suspense>
          </MessagePlace>
        )}
        {newsfeed.showModule && <HomeNews usrUid={usrUid} />}
        <Columns>
          <AgendaOfDayWidget hasShelf={dashboard.hasShelf} />
          <div>
            <CustomerTiles dashboard={dashboard} open={setView} />
            <ActivityTiles dashboard={dashboard} open={setView} />
          </div>
        </Columns>
      </div>
      {view && <HomeView view={view} dashboard={dashboard} close={() => setView(undefined)} />}
    </>
  );
}
