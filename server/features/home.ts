import { on, onAnyone } from '../platform';
import { notices } from '../rent';

/** 1 when the tenancy has bills, and with them a use for invoices. */
on('GET rest/property/leaseContract/getTenantryBill', ({ query }) =>
  notices.some(({ customerId }) => customerId === query['tenantryId']) ? 1 : 0,
);

on('GET rest/parking/cardcouponinfo/appGetQr', ({ query }) => ({
  remark: `https://example.com/parking?${new URLSearchParams({ parkId: query['parkId'] ?? '' })}`,
}));

onAnyone('GET rest/portal/advertiserLaunchNew/getLaunch', () => 'advertisement-1');
onAnyone('GET rest/portal/advertiserLaunchNew/afterLaunch', () => undefined);
