/*
 * Lets people be picked from an organisation tree whose levels and search results come from the
 * server. The tree works through the callbacks in `organisation`; `choose` keeps the picked people
 * in `chosen`, and `confirm` hands them to the opener.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { toggled } from '@/kit/toggled';
import { ModalRef } from '@/navigation/modal-ref';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { Organisation, OrganisationTree } from '@/widgets/organisation-tree/organisation-tree';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PersonNode, UserSelectService } from './user-select.service';

const searchTypes = [
  { code: 'user', label: '人员' },
  { code: 'dept', label: '部门' },
  { code: 'account', label: '账号' },
] as const;

/** Picks one or several people of the organisation. Returns a list in either case. */
@Component({
  selector: 'page-share-user',
  imports: [Icon, IonFooter, OrganisationTree, PageHeader],
  templateUrl: './share-user.html',
  styleUrl: './share-user.scss',
})
export class ShareUser {
  readonly isMultiple = input<boolean>();
  readonly modal = inject<ModalRef<readonly PersonNode[]>>(ModalRef);
  private readonly people = inject(UserSelectService);
  private readonly dialogs = inject(Dialogs);

  protected readonly searchType = signal<(typeof searchTypes)[number]>(searchTypes[0]);
  protected readonly chosen = signal<readonly PersonNode[]>([]);
  protected readonly organisation: Organisation<PersonNode> = {
    top: () => this.people.get(),
    under: ({ id, name }) => this.people.get(id, name),
    // Reads the type at the time of the call, so the next search uses a newly chosen type.
    search: (text) => this.people.searchUser(this.searchType().code, text),
    // Tests whether the key is there, not its value: a department whose `isLeaf` is null must
    // still open and must not be taken for a person.
    canOpen: (node) => 'isLeaf' in node,
    canChoose: (node) => !('isLeaf' in node),
  };

  protected async chooseType() {
    const type = await this.dialogs.choose(searchTypes);
    if (type) this.searchType.set(type);
  }

  protected choose(person: PersonNode) {
    // For a single choice, `toggled` gets at most the tapped person's own entry: with A chosen, a
    // tap on B passes an empty list, so A can't stay beside B.
    this.chosen.update((chosen) =>
      toggled(this.isMultiple() ? chosen : chosen.filter(({ id }) => id === person.id), person),
    );
  }

  protected confirm() {
    if (this.chosen().length) this.modal.close(this.chosen());
    else void this.dialogs.alert('请选择人员');
  }
}
