import { inject } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';

interface SavedAlert {
  title?: string;
  message?: string;
  /** Where the person goes then; back one page when left out. */
  leave?: () => unknown;
}

/**
 * For forms that confirm a save in an alert instead of a toast, and close with it. A tap beside the alert does not
 * close it: the form would stay open, and could save a second record.
 */
export function savedAlert({ title, message = '保存成功', leave }: SavedAlert = {}) {
  const dialogs = inject(Dialogs);
  const stack = inject(PageStack);
  return () =>
    void dialogs.alert(message, { title, backdropDismiss: false }).then(leave ?? (() => stack.pop()));
}
