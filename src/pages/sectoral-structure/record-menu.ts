import { Observable } from 'rxjs';
import { Outcome } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { MenuItem } from '@/widgets/more-menu/more-menu';

interface RecordMenu<Reply> {
  name: () => string | null | undefined;
  edit: () => unknown;
  remove: () => Observable<Outcome<Reply>>;
  /** What is told once the record is gone. */
  removed?: (reply?: Reply) => string;
}

/** What can be done with a record that a page shows: it can be changed, and after a question removed. */
export function recordMenu<Reply>({
  name,
  edit,
  remove,
  removed = () => '删除成功',
}: RecordMenu<Reply>): MenuItem[] {
  const close = closingStep();
  const question = '确定删除当前信息吗';
  return [
    { label: '编辑', act: edit },
    { label: '删除', act: () => close({ question, title: name(), request: remove(), done: removed }) },
  ];
}
