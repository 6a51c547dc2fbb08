import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useQuery } from '@tanstack/react-query';
import { FlatList, Pressable } from 'react-native';
import { ErrorScreen, Loader } from '@/components';
import type { Category } from '@/schemas';
import { EVENT_TYPE } from '@/services/telemetry';
import { useCompanyId } from '@/session';
import { QUERY_KEY_IN_USE_CATEGORIES } from '../hooks/campaignsProject';
import { fetchInUseCategoryIds } from '../hooks/fetchCampaigns';
import { CategoryThumbnailWithSkeleton } from '../parts/CategoryThumbnailWithSkeleton';
import { layout } from '../parts/layout';
import { logClick } from '../parts/logClick';
import { CATEGORIES_LIST_ERROR } from '../texts';

const A_QUARTER_HOUR = 15 * 60 * 1000;
const CARD_IDS = createTestIds('category-card', { CATEGORY_NAME: 'category-name' });

/** Needs no sign-in of its own: the wizard shows this page only once the campaigns app has it. */
function useInUseCategories() {
  const companyId = useCompanyId('useInUseCategories must be used within a user context');
  const { data, isPending, isFetching, isFetchedAfterMount, error } = useQuery({
    queryKey: [QUERY_KEY_IN_USE_CATEGORIES, companyId],
    queryFn: () => fetchInUseCategoryIds(companyId),
    staleTime: A_QUARTER_HOUR,
    gcTime: A_QUARTER_HOUR,
  });
  // A list from before the last new campaign would offer that campaign's category again.
  const isLoading = isPending || (isFetching && !isFetchedAfterMount);
  return { inUseCategoryIds: data ?? [], isLoading, error };
}

interface CategoriesProps {
  categories: Category[];
  /** Stays open to choice, even if a request without an answer has put the category in use. */
  selectedCategoryId: number;
  navigateToTypesOfWork: (categoryId: number, categoryName: string) => void;
}

export function Categories({
  categories,
  selectedCategoryId,
  navigateToTypesOfWork,
}: CategoriesProps) {
  const { inUseCategoryIds, isLoading, error } = useInUseCategories();

  if (error) {
    const { TITLE, MESSAGE } = CATEGORIES_LIST_ERROR;
    return <ErrorScreen title={TITLE} message={MESSAGE} />;
  }
  if (isLoading) return <Loader />;

  const isDisabled = (categoryId: number) =>
    categoryId !== selectedCategoryId && inUseCategoryIds.includes(categoryId);

  const choose = (categoryId: number, categoryName: string) => {
    logClick(EVENT_TYPE.CAMPAIGN_CATEGORIES_PAGE_CONTINUE, { categoryName });
    navigateToTypesOfWork(categoryId, categoryName);
  };

  return (
    <FlatList
      data={categories}
      keyExtractor={({ _documentId }) => _documentId}
      renderItem={({ item }) => (
        <CategoryCard
          categoryId={Number(item._documentId)}
          categoryName={item.name}
          isDisabled={isDisabled(Number(item._documentId))}
          onCategoryPress={choose}
        />
      )}
      contentContainerStyle={[layout.column, styles.list]}
      testID="campaign-details-categories"
    />
  );
}

interface CategoryCardProps {
  categoryId: number;
  categoryName: string;
  isDisabled: boolean;
  onCategoryPress: CategoriesProps['navigateToTypesOfWork'];
}

const CategoryCard = ({
  categoryId,
  categoryName,
  isDisabled,
  onCategoryPress,
}: CategoryCardProps) => (
  <Pressable
    role="button"
    aria-label={categoryName}
    disabled={isDisabled}
    onPress={() => onCategoryPress(categoryId, categoryName)}
    style={[styles.card, isDisabled && styles.disabledCard]}
    testID={CARD_IDS.ROOT}
  >
    <CategoryThumbnailWithSkeleton
      categoryId={categoryId}
      customStyle={isDisabled && styles.faded}
    />
    <Typography
      use="bodySemiBold"
      style={[layout.black, styles.name, isDisabled && styles.faded]}
      testID={CARD_IDS.CATEGORY_NAME}
    >
      {categoryName}
    </Typography>
    <Icon name="chevron-right" size={16} isDisabled={isDisabled} />
  </Pressable>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  list: { gap: spacing(1), paddingBottom: spacing(6) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    padding: spacing(1),
    paddingRight: spacing(2),
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLighterGrey,
  },
  disabledCard: { backgroundColor: tessal.tokenColorLighterGrey },
  name: { flex: 1 },
  faded: { opacity: 0.4 },
}));
