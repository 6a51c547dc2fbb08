import { fireEvent, render, screen } from '@testing-library/react-native';
import type { CampaignDraft } from '../../rules/draft';
import { testCampaign } from '../../rules/testCampaign';
import { SetYourMonthlyBudget } from './SetYourMonthlyBudget';

jest.mock('../../hooks/library', () => ({ useCategoryPricing: () => ({ prices: [] }) }));
jest.mock('./LeadPricingPrompt', () => ({ LeadPricingPrompt: () => null }));

test('a raise that the credit no longer covers does not come back with the credit', async () => {
  const page = (maximumCredit: number) => (
    <SetYourMonthlyBudget
      isEditMode
      draft={{ subCategories: [] } as Partial<CampaignDraft> as CampaignDraft}
      maximumCredit={maximumCredit}
      currentCampaigns={[]}
      campaign={testCampaign({ budget: 200 })}
      agreedBudget={200}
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
  expect(screen.queryByText('£200')).toBeNull();

  for (const credit of [150, 400]) {
    await rerender(page(credit));
    expect(screen.getByText('£200')).toBeTruthy();
  }
});
