import { Observable } from 'rxjs';
import { Outcome } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { MenuItem } from '@/widgets/more-menu/more-menu';

interface RecordMenu<Reply> {
  name: () => string | null | undefined;
  edit: () => unknown;
  remove: () => Observable<Outcome<Reply>>;
  /** The text of the toast after the deletion. */
  removed?: (reply?: Reply) => string;
}

/** The menu of a page that shows a record: it can be edited and, after a question, deleted. */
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
