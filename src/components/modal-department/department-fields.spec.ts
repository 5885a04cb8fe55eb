/*
 * Tests how the position field follows its form's department. Each request the field makes is
 * recorded as an open subject under its department id, so a test decides when, in what order and
 * whether replies arrive. Setting `deptId` is what triggers a request, so a reply can only be sent
 * after that.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { Subject } from 'rxjs';
import { ListReply, ReplyEnvelope } from '@/kit/replies';
import { Position } from '@/kit/work-information';
import { positionField } from './department-fields';

/** A form with a position field, and a server whose replies the test sends itself. */
function formOf() {
  const form = new FormGroup({
    deptId: new FormControl(''),
    positionId: new FormControl(''),
    positionName: new FormControl(''),
  });
  // A second request for the same department replaces the first subject, so later answers reach
  // only the newest one.
  const replies = new Map<string, Subject<ReplyEnvelope<ListReply<Position>>>>();
  const field = TestBed.runInInjectionContext(() =>
    positionField(form.controls, (deptId) => {
      const reply = new Subject<ReplyEnvelope<ListReply<Position>>>();
      replies.set(deptId, reply);
      return reply;
    }),
  );
  const answer = (deptId: string, ...names: string[]) => {
    // The ids are built from department and name, as in "finance-会计", so a test can select a
    // position by writing that id.
    const collection = names.map((roleName) => ({ id: `${deptId}-${roleName}`, roleName }));
    replies.get(deptId)?.next({ status: 0, object: { collection, totalSize: names.length } });
    replies.get(deptId)?.complete();
  };
  const offered = () => field.codes().map(({ label }) => label);
  // `fail` completes the request without a reply, so the field is left with no positions.
  return { form, field, answer, offered, fail: (deptId: string) => replies.get(deptId)?.complete() };
}

describe('positionField', () => {
  it('offers the positions of the latest department, however late an earlier reply comes', () => {
    const { form, answer, offered, fail } = formOf();
    form.patchValue({ deptId: 'sales' });
    form.patchValue({ deptId: 'finance' });
    answer('finance', '会计', '出纳');
    // By now `switchMap` has dropped the request for sales, so this late reply reaches nobody.
    answer('sales', '客户经理');
    expect(offered()).toEqual(['会计', '出纳']);
    form.patchValue({ deptId: 'legal' });
    expect(offered()).toEqual([]);
    fail('legal');
    expect(offered()).toEqual([]);
  });

  it('keeps the name that goes with the position, also in a department that does not offer it', () => {
    const { form, field, answer } = formOf();
    const shown = () => field.text(form.value.positionId);
    form.setValue({ deptId: 'sales', positionId: 'sales-客户经理', positionName: '客户经理' });
    expect(shown()).toBe('客户经理');
    form.patchValue({ deptId: 'finance' });
    answer('finance', '会计');
    expect(shown()).toBe('客户经理');
    // The id is found among the loaded positions, so its label is written to `positionName`. An
    // empty id clears the name.
    form.patchValue({ positionId: 'finance-会计' });
    expect(form.value.positionName).toBe('会计');
    form.patchValue({ positionId: '' });
    expect(form.value.positionName).toBe('');
  });
});
