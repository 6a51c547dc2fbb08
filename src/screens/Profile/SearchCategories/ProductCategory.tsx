/*
 * Shows one product as an accordion with a checkbox for each subcategory. It keeps no state:
 * ticks, locks and the count come from the product passed in, and a press goes up to the parent,
 * which decides what happens.
 */
import { CheckboxItem, ChecklistAccordion } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { counted } from '@/components';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { byName } from '../byName';
import { isListed, type SearchProduct, type SearchSubCategory } from './categoryRules';
import { ACCORDION_ERROR_MESSAGE } from './texts';

interface ProductCategoryProps {
  productId: string;
  product: SearchProduct;
  /** Also told of a subcategory that lacks its accreditation, so that the member learns why. */
  onPress: (subCategory: SearchSubCategory) => void;
}

export function ProductCategory({ productId, product, onPress }: ProductCategoryProps) {
  const count = product.subCategoryActiveCount;
  // True at 0 as well as at 1, so the message also shows when nothing is listed. At 1 the last
  // listed box is locked, while boxes that are off can still be ticked.
  const isAtMinimum = count < 2;
  // Primary subcategories come first, then the rest, both by name. Object.values makes a new
  // array, so sorting in place leaves the prop untouched.
  const subCategories = Object.values(product.subCategories).sort(
    (one, other) => Number(other.primary) - Number(one.primary) || byName(one, other),
  );

  return (
    <ChecklistAccordion
      primaryItem={product.name}
      labelRight={count ? counted(count, 'category', 'categories') : undefined}
      errorMsg={isAtMinimum ? ACCORDION_ERROR_MESSAGE : undefined}
      onOpen={() => logEvent(EVENT_TYPE.SEARCH_CAT_PRIMARY_OPEN, { productId })}
      onClose={() => logEvent(EVENT_TYPE.SEARCH_CAT_PRIMARY_CLOSE, { productId })}
      testID={`search-categories-accordion-${productId}`}
    >
      {subCategories.map(subCategory => {
        const { webCatId, name, isActive, hasAccreditation, hasAnExpiredAccreditation } =
          subCategory;
        const needsAccreditation = !hasAccreditation || hasAnExpiredAccreditation;
        // Serves the enabled box and the one locked for its accreditation. A box locked as the
        // last one gets no disabled handler and stays silent.
        const press = () => onPress(subCategory);
        return (
          <CheckboxItem
            key={webCatId}
            label={name}
            isChecked={isListed(subCategory)}
            disabled={needsAccreditation || (isActive && isAtMinimum)}
            iconRightId={needsAccreditation ? 'info' : undefined}
            onPress={press}
            onPressDisabled={needsAccreditation ? press : undefined}
            style={styles.row}
            testID={`search-categories-checkbox-${webCatId}`}
          />
        );
      })}
    </ChecklistAccordion>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  row: { paddingHorizontal: spacing(2), paddingVertical: spacing(1.5) },
}));
