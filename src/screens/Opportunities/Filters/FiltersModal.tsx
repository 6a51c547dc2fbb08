import { Button, CheckboxItem, TextLink, ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import type { JBJobSummary } from '@/api';
import { counted } from '@/components';
import { Paragraph } from '../parts/Paragraph';
import { Sheet } from '../parts/Sheet';
import type { FilterOption, JobFilters, ViewedJobs } from '../rules/filters';
import { FILTERS_MODAL } from '../texts';
import { useFiltersUI } from './useFiltersUI';

const MAX_BODY_HEIGHT = 500;
/** For the title, the buttons and the phone's own bars, which must stay in view. */
const ROOM_AROUND_BODY = 240;

interface FiltersModalProps {
  jobs: JBJobSummary[];
  viewedJobs: ViewedJobs;
  appliedFilters: JobFilters;
  applyFilters: (filters: JobFilters) => void;
  onClose: () => void;
}

export function FiltersModal({
  jobs,
  viewedJobs,
  appliedFilters,
  applyFilters,
  onClose,
}: FiltersModalProps) {
  const { height } = useWindowDimensions();
  const { filters, filteredJobsCount, ...sheet } = useFiltersUI(viewedJobs, appliedFilters, jobs);

  function showResults() {
    sheet.logResults();
    applyFilters(sheet.filterState);
    onClose();
  }

  return (
    <Sheet title={FILTERS_MODAL.TITLE} onClose={onClose} closesOnTapOutside={false}>
      <ScrollView
        nestedScrollEnabled
        style={[styles.body, { maxHeight: Math.min(MAX_BODY_HEIGHT, height - ROOM_AROUND_BODY) }]}
        contentContainerStyle={styles.groups}
      >
        <FilterToggle
          label={FILTERS_MODAL.UNREAD}
          description={FILTERS_MODAL.UNREAD_DESCRIPTION}
          count={filters.unreadJobs.count}
          isChecked={filters.unreadJobs.selected}
          onClick={sheet.toggleUnreadJobs}
        />
        <FilterToggle
          label={FILTERS_MODAL.BE_THE_FIRST}
          description={FILTERS_MODAL.BE_THE_FIRST_DESCRIPTION}
          count={filters.firstToRespond.count}
          isChecked={filters.firstToRespond.selected}
          onClick={sheet.toggleFirstToRespond}
        />
        <FilterCheckboxList
          title={FILTERS_MODAL.CATEGORIES}
          data={filters.categories}
          onClick={sheet.toggleCategory}
        />
        <FilterCheckboxList
          title={FILTERS_MODAL.START_DATE}
          data={filters.startDates}
          onClick={sheet.toggleStartDate}
        />
        <Paragraph runs={FILTERS_MODAL.HELP_TEXT} use="bodySmall" bold="bodySMSemiBold" isMuted />
      </ScrollView>
      <View style={styles.row}>
        <TextLink
          label={FILTERS_MODAL.CLEAR_ALL}
          isDisabled={!sheet.filtersApplied}
          hitSlop={12}
          onPress={sheet.clearFilters}
        />
        <View style={styles.grown}>
          <Button
            block
            variant="secondary"
            label={
              filteredJobsCount === 0
                ? FILTERS_MODAL.NO_RESULTS
                : `Show ${counted(filteredJobsCount, 'result')}`
            }
            onPress={showResults}
          />
        </View>
      </View>
    </Sheet>
  );
}

interface FilterToggleProps {
  label: string;
  description: string;
  count: number;
  isChecked: boolean;
  onClick: () => void;
}

const FilterToggle = ({ label, description, count, isChecked, onClick }: FilterToggleProps) => (
  <View style={styles.row}>
    <View style={styles.grown}>
      <Typography use="bodySemiBold">{`${label} (${count})`}</Typography>
      <Typography use="bodySmall" isMuted>
        {description}
      </Typography>
    </View>
    <ToggleSwitch
      isChecked={isChecked}
      onToggle={onClick}
      accessibilityLabel={label}
      testID={`${label.replaceAll(' ', '-')}-toggle`}
    />
  </View>
);

interface FilterCheckboxListProps {
  title: string;
  data: FilterOption[];
  onClick: (id: string) => void;
}

const FilterCheckboxList = ({ title, data, onClick }: FilterCheckboxListProps) => (
  <View>
    <Typography use="pageHeader">{title}</Typography>
    {data.map(({ id, label, count, selected }) => (
      <CheckboxItem
        key={id}
        label={`${label} (${count})`}
        isChecked={selected}
        disabled={count === 0 && !selected}
        onPress={() => onClick(id)}
        textVariant="bodyRegular"
        style={styles.choice}
      />
    ))}
  </View>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  body: {
    marginHorizontal: -spacing(3),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: palette.tessal.tokenColorLighterGrey,
  },
  groups: { paddingHorizontal: spacing(3), paddingVertical: spacing(2), gap: spacing(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(3) },
  grown: { flex: 1 },
  choice: { minHeight: 44 },
}));
