import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { PaperCard } from '../../controls/cards/CardFrame';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { kindSquare, TrainingsTabIcon } from '../../controls/pictures/RecordKindIcon';
import { asList } from '../../core/lists/recordLists';
import { useRecordList } from '../../core/lists/useRecordList';
import { useRead } from '../../core/reading/useRead';
import type { ActivitySheetPageProps } from '../../customers/activities/activityKind';
import { PageFrame } from '../../customers/activities/pages/PageFrame';
import { TrainingCardList } from './TrainingLists';
import { type TrainingFilter, trainingFilterFields } from './trainingFilterFields';
import type { Training } from './trainingRecords';
import {
  fetchClientTrainings,
  fetchNonCustomerCities,
  fetchTrainingOperations,
  fetchTrainingValueList,
} from './trainingRequests';

/** Writes the filter as one text, because the customer's sheet keeps each page's filter so. */
const asText = (filter: TrainingFilter) => String(new URLSearchParams(filter)) || undefined;
const asFilter = (text?: string): TrainingFilter => Object.fromEntries(new URLSearchParams(text));

function useFilterChoices(slfUid: number | undefined) {
  const typologies = useRead(slfUid, fetchTrainingOperations);
  const axes = useRead('axes', fetchTrainingValueList);
  const halls = useRead('halls', fetchNonCustomerCities);
  const failed = [typologies, axes, halls].filter(({ failure }) => failure);
  return {
    typologies: Object.fromEntries(typologies.answer?.map((one) => [one['mko-uid'], one.name ?? '']) ?? []),
    axes: Object.fromEntries(axes.answer?.map((axis) => [axis['vltlt-uid'], axis.name]) ?? []),
    cities: Object.fromEntries(halls.answer?.map(({ city }) => [city, city]) ?? []),
    failure: failed[0]?.failure,
    retry: () => {
      for (const { retry } of failed) retry();
    },
  };
}

/** A Norvane customer's trainings. The server filters them by typology, axis and city; the sheet's list stays whole. */
export function CustomerTrainingListScreen({ activities, kind }: ActivitySheetPageProps) {
  const { t } = useTranslation();
  const { cmrUid, customer, slfUid } = activities.host;
  const { group, setGroup } = activities.filterOf(kind);
  const choices = useFilterChoices(slfUid);
  const trainings = useRecordList<Training, string | undefined>(
    async ({ filter }) => {
      return asList(await fetchClientTrainings(cmrUid, asFilter(filter)));
    },
    group,
    'formationList',
  );
  const { list, isLoading, loaded, failure } = trainings;

  const load = useEffectEvent(trainings.load);
  useEffect(() => void load(), []);
  const search = (filter: TrainingFilter) => {
    setGroup(asText(filter));
    void trainings.applyFilter(asText(filter));
  };
  const filter = group ? asFilter(group) : undefined;
  const choicesFailure = choices.failure && new Error(`${t('filtres')} : ${choices.failure.message}`);

  return (
    <PageFrame
      activities={activities}
      topId="customer-trainings"
      title={t('training-list')}
      subtitle={customer?.name}
      logo={<TrainingsTabIcon style={kindSquare} />}
      areasSizes={['2.75rem', 'auto', '4.5rem']}
      showResearch
      showAdvancedResearch
      advancedSearchTitle={t('advanced-search')}
      advancedSearchFormElements={trainingFilterFields(filter, choices.typologies, choices.axes, choices.cities)}
      onSubmitAdvancedResearch={search}
      clearAdvancedResearchData={() => search({})}
      chipComponent={filter}
    >
      <PaperCard>
        {failure && <LoadFailure failure={failure} retry={trainings.load} />}
        {choicesFailure && <LoadFailure failure={choicesFailure} retry={choices.retry} />}
        {isLoading && <ListSkeleton count={10} />}
        {!isLoading && (loaded || list.resource.length > 0) && (
          <TrainingCardList formationList={list.resource} cmrUid={cmrUid} />
        )}
      </PaperCard>
    </PageFrame>
  );
}
