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
type DepartmentControls = Record<'deptId' | 'deptName', TextControl> &
  Partial<Record<'positionId', TextControl>>;
type PositionControls = Record<'deptId' | 'positionId' | 'positionName', TextControl>;

type PositionRequest = (deptId: string) => Observable<ReplyEnvelope<ListReply<Position>>>;

interface DepartmentOptions {
  /** Whether several departments can be chosen; ids and names are then joined by commas. */
  many?: boolean;
  /** The company whose departments are offered; without it, the server decides. */
  company?: () => string | undefined;
}

/**
 * The part of a `FieldRow` that makes it a field for a department: it opens the picker, and shows the name instead of
 * the id. Another department empties the position.
 */
export function departmentField(
  { deptId, deptName, positionId }: DepartmentControls,
  { many = false, company }: DepartmentOptions = {},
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
    if (ids !== deptId.value) positionId?.setValue('');
    deptName.setValue(chosen.map((department) => department.deptName).join(','));
    deptId.setValue(ids);
  };
  return { pick, text: () => deptName.value ?? '', replaceOnly: true };
}

/**
 * The part of a `FieldRow` that makes it a field for a position: it offers the positions of the form's department, and
 * loads them whenever that is set. A stored position shows its stored name meanwhile.
 */
export function positionField(
  { deptId, positionId, positionName }: PositionControls,
  request: PositionRequest = positionsOfDepartment(),
) {
  const positions = toSignal(
    deptId.valueChanges.pipe(
      // No positions until the new ones have loaded: those of the former department would be wrong.
      switchMap((id) =>
        request(id ?? '').pipe(
          successful,
          map((reply) =>
            rowsIn(reply?.collection).map(({ id, roleName }) => ({ code: id, label: roleName })),
          ),
          startWith(undefined),
        ),
      ),
    ),
  );
  const codes = () => positions() ?? [];
  positionId.valueChanges.pipe(takeUntilDestroyed()).subscribe((id) => {
    const name = codeToLabel(id, codes());
    if (name || !id) positionName.setValue(name);
  });
  return {
    codes,
    text: (id: unknown) => codeToLabel(id, codes()) || positionName.value || codeToLabel(id),
    none: () => {
      if (!deptId.value) return '请先选择部门';
      return positions() ? '该部门暂无职位' : '职位未能加载，请重新选择部门';
    },
  };
}

function positionsOfDepartment(): PositionRequest {
  const server = new ServerCalls('SERVER_PROFILE', 'role/');
  return (deptId) => (deptId ? server.post('list', { map: { deptId } }) : EMPTY);
}
