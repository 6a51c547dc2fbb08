import { fireEvent, render, screen } from '@testing-library/react-native';
import type { CampaignDraft } from '../../rules/draft';
import { testCampaign } from '../../rules/testCampaign';
import { SetYourMonthlyBudget } from './SetYourMonthlyBudget';

jest.mock('../../hooks/library', () => ({ useCategoryPricing: () => ({ prices: [] }) }));
jest.mock('./LeadPricingPrompt', () => ({ LeadPricingPrompt: () => null }));

test.each([
  ['a raise', 200, '£200'],
  ['a first budget', undefined, '£150'],
])('%s that the credit no longer covers does not come back', async (_, agreedBudget, shown) => {
  const page = (maximumCredit: number) => (
    <SetYourMonthlyBudget
      isEditMode={!!agreedBudget}
      draft={{ subCategories: [] } as Partial<CampaignDraft> as CampaignDraft}
      maximumCredit={maximumCredit}
      currentCampaigns={[]}
      campaign={agreedBudget ? testCampaign({ budget: agreedBudget }) : undefined}
      agreedBudget={agreedBudget}
      isOwn={() => true}
      hasSent={false}
      submit={jest.fn()}
      isSubmitting={false}
      takeBack={jest.fn()}
    />
  );
  const { rerender } = await render(page(400));
  const increment = { nativeEvent: { actionName: 'increment' } };
  await fireEvent(screen.getByRole('slider'), 'accessibilityAction', increment);
  expect(screen.queryByText(shown)).toBeNull();

  for (const credit of [150, 400]) {
    await rerender(page(credit));
    expect(screen.getAllByText(shown)).toBeTruthy();
  }
});
