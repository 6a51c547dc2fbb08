import { MEMBERSHIP_ADVICE_EMAIL } from '@/config';

export const extendBreakEmail = (tradeId: number, companyName: string) => ({
  to: MEMBERSHIP_ADVICE_EMAIL,
  subject: `Request to extend Break member id ${tradeId}`,
  body: `

Hi Brindlewick Membership Advice Team,\u200B\u200B

I would like to extend my Break for the next billing cycle.

Thank you\u200B

${companyName}
`,
});

export const discussMembershipEmail = (tradeId: number) => ({
  to: MEMBERSHIP_ADVICE_EMAIL,
  subject: `I'd like to discuss my membership ${tradeId}`,
});
