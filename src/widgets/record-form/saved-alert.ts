import { inject } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';

/**
 * For forms that tell a save in a box instead of a toast, and close with it. A tap beside the box would leave a form
 * that makes a second record.
 */
export function savedAlert(title?: string) {
  const dialogs = inject(Dialogs);
  const stack = inject(PageStack);
  return () => void dialogs.alert('保存成功', { title, backdropDismiss: false }).then(() => stack.pop());
}
