import type { MembershipProductSizes } from '@/schemas';
import { ANALYTICS_ACTION_TYPE, EVENT_TYPE, ORVL_ACTION_TYPE } from '@/services/telemetry';
import { isUpgrade } from './rules/plans';

const { CLICKED, SUBMITTED, VIEWED } = ANALYTICS_ACTION_TYPE;
const SWITCH_REQUEST = `${EVENT_TYPE.ORVL_PREFIX}_switch_plan_request`;

export const EVENTS = {
  MEMBERSHIP_VIEWED: `my_membership_${VIEWED}`,
  PLANS_OPENED: EVENT_TYPE.VIEW_MEMBERSHIPS,
  PLANS_VIEWED: `${EVENT_TYPE.ORVL_PREFIX}_plans_${VIEWED}`,
  PLAN_CHOSEN: `${EVENT_TYPE.ORVL_PREFIX}_switch_plans_${VIEWED}`,
  REQUEST_SUBMITTED: `${SWITCH_REQUEST}_${SUBMITTED}`,
  REQUEST_VIEWED: `${SWITCH_REQUEST}_${VIEWED}`,
  REQUEST_CONTACT: `${SWITCH_REQUEST}_contact_${CLICKED}`,
  SALES_CALLED: `${EVENT_TYPE.CALL_BUTTON_SALES}_${CLICKED}`,
  RETENTION_CALLED: `${EVENT_TYPE.CALL_BUTTON_RETENTION}_${CLICKED}`,
  BREAK_VIEWED: `${EVENT_TYPE.VIEW_LSP_ON_BREAK}_${VIEWED}`,
  EXTEND_BREAK_EMAIL: `${EVENT_TYPE.EXTEND_LSP_BREAK_EMAIL}_${CLICKED}`,
  DISCUSS_EMAIL: `${EVENT_TYPE.DISCUSS_LSP_BREAK_EMAIL}_${CLICKED}`,
};

export const switchParams = (from: MembershipProductSizes, to: MembershipProductSizes) => ({
  currentTier: from,
  newTier: to,
  action: isUpgrade(from, to) ? ORVL_ACTION_TYPE.UPGRADE : ORVL_ACTION_TYPE.DOWNGRADE,
});
