import { useReducer, useState } from 'react';
import { hasSelectionChanged, type Selection } from '../rules/draft';
import { subCategoriesReducer } from '../rules/typesOfWork';
import { NO_WORK_AREAS, workAreaReducer } from '../rules/workAreas';

const NOTHING_SELECTED: Selection = {
  selectedCategoryName: '',
  selectedSubCategoriesIds: [],
  isPrimaryCategorySearchable: true,
  selectedWorkAreas: NO_WORK_AREAS,
};

/** The member's choices, which outlive every page. A later change of `initial` does nothing. */
export function useSelection(initial = NOTHING_SELECTED) {
  const [opening] = useState(initial);
  const [category, setCategory] = useState({
    selectedCategoryId: opening.selectedCategoryId,
    selectedCategoryName: opening.selectedCategoryName,
  });
  const [isPrimaryCategorySearchable, setIsSearchable] = useState(
    opening.isPrimaryCategorySearchable,
  );
  const [selectedSubCategoriesIds, changeTypesOfWork] = useReducer(
    subCategoriesReducer,
    opening.selectedSubCategoriesIds,
  );
  const [selectedWorkAreas, changeWorkAreas] = useReducer(
    workAreaReducer,
    opening.selectedWorkAreas,
  );

  function chooseCategory(id: number, name: string) {
    if (id === category.selectedCategoryId) return;
    setCategory({ selectedCategoryId: id, selectedCategoryName: name });
    changeTypesOfWork({ type: 'CLEAR_SELECTED_SUBCATEGORIES' });
  }

  const selection: Selection = {
    ...category,
    isPrimaryCategorySearchable,
    selectedSubCategoriesIds,
    selectedWorkAreas,
  };
  return {
    selection,
    hasChanges: hasSelectionChanged(opening, selection),
    chooseCategory,
    setIsSearchable,
    changeTypesOfWork,
    changeWorkAreas,
  };
}
