import { inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl } from '@angular/forms';
import { EMPTY, Observable, map, startWith, switchMap } from 'rxjs';
import { codeToLabel } from '@/kit/code-label';
import { ListReply, ReplyEnvelope, rowsIn, successful } from '@/kit/replies';
import { Position } from '@/kit/work-information';
import { PageStack } from '@/navigation/page-stack';
import { ServerCalls } from '@/providers/server-calls';

type TextControl = AbstractControl<string | null>;
type DepartmentControls = Record<'deptId' | 'deptName', TextControl>;
type PositionControls = Record<'deptId' | 'positionId' | 'positionName', TextControl>;

type PositionRequest = (deptId: string) => Observable<ReplyEnvelope<ListReply<Position>>>;

interface DepartmentOptions {
  /** Whether several departments can be chosen; ids and names are then joined by commas. */
  many?: boolean;
  /** The company whose departments are offered; without it, the server decides. */
  company?: () => string | undefined;
  /** Is called when another department was chosen, as where a position must not outlive its department. */
  changed?: () => unknown;
}

/** What makes a line of a form one for a department: it opens the picker and shows the name that goes with the id. */
export function departmentField(
  { deptId, deptName }: DepartmentControls,
  { many = false, company, changed }: DepartmentOptions = {},
) {
  const stack = inject(PageStack);
  const pick = async () => {
    const chosen = await stack.openModal('ModalDepartmentPage', {
      typedept: 1,
      deptRadio: !many,
      addEnterpriseId: company?.(),
    });
    if (!chosen) return;
    const ids = chosen.map(({ id }) => id).join(',');
    if (ids !== deptId.value) changed?.();
    deptName.setValue(chosen.map((department) => department.deptName).join(','));
    deptId.setValue(ids);
  };
  return { pick, text: () => deptName.value ?? '', replaceOnly: true };
}

/**
 * What makes a line of a form one for a position: it offers those of the department that the form holds, asked for
 * whenever that is set. A position that was chosen before stays until another one is.
 */
export function positionField(
  { deptId, positionId, positionName }: PositionControls,
  request: PositionRequest = positionsOfDepartment(),
) {
  const positions = toSignal(
    deptId.valueChanges.pipe(
      // Until the positions of a department have come, and where none come, there are none to choose.
      switchMap((id) => request(id ?? '').pipe(successful(), startWith(undefined))),
      map((reply) => rowsIn(reply?.collection).map(({ id, roleName }) => ({ code: id, label: roleName }))),
    ),
    { initialValue: [] },
  );
  positionId.valueChanges.pipe(takeUntilDestroyed()).subscribe((id) => {
    const name = codeToLabel(id, positions());
    if (name || !id) positionName.setValue(name);
  });
  return {
    codes: positions,
    text: (id: unknown) => codeToLabel(id, positions()) || (positionName.value ?? ''),
  };
}

function positionsOfDepartment(): PositionRequest {
  const server = new ServerCalls('SERVER_PROFILE', 'role/');
  return (deptId) => (deptId ? server.post('list', { map: { deptId } }) : EMPTY);
}
