/*
 * Builds the menu for a hand-over record. checkOutWay injects its services, so it must be called
 * in an injection context, such as a field initializer; the function that it returns can be called
 * at any later time.
 */
import { inject } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { answered } from '@/providers/accepted';
import { MenuItem } from '@/widgets/more-menu/more-menu';
import { CheckOutApplyService, HandOverRecord } from './checkoutappy.service';

/** Where a hand-over record leads: to a new application, or to the one that was made. */
export function checkOutWay() {
  const service = inject(CheckOutApplyService);
  const stack = inject(PageStack);
  const whenAnswered = answered();

  // The server must allow the application first; the fields of its reply travel to the page as
  // further parameters.
  const apply = ({ id, buildingId, contractId, curTenantryId }: HandOverRecord) =>
    service
      .validateAllowCheckOutApply(buildingId, contractId, curTenantryId)
      .pipe(whenAnswered)
      .subscribe((days) => void stack.push('CheckoutappyAddPage', { id, ...days }));

  return (record: HandOverRecord): MenuItem[] => {
    // Number(null) would be 0 and offer a new application. With NaN both comparisons fail, so a
    // record without a count gets an empty menu.
    const applications = Number(record.isUnlocate ?? NaN);
    if (applications > 0)
      return [{ label: '查看退房申请', act: () => stack.push('CheckoutappyViewPage', { id: record.id }) }];
    return applications === 0 ? [{ label: '退房申请', act: () => apply(record) }] : [];
  };
}
