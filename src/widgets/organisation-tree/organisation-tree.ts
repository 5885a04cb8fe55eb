import { Component, OnInit, computed, input, output, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { EMPTY, Observable, map, tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { ReplyEnvelope, rowsIn, successful } from '@/kit/replies';
import { Crumbs } from '../crumbs/crumbs';
import { Icon } from '../icon/icon';
import { LoadFailed } from '../load-failed/load-failed';

interface OrganisationNode {
  id: string;
  name: string;
}
type Listing<Node> = Observable<ReplyEnvelope<Node[] | undefined>>;

/** How a picker loads the rows of an organisation, and which of them can be opened or chosen. */
export interface Organisation<Node> {
  top(): Listing<Node>;
  under(department: Node): Listing<Node>;
  search(text: string): Listing<Node>;
  canOpen(node: Node): boolean;
  canChoose(node: Node): boolean;
}

/**
 * An organisation to browse from the top or to search in, with rows to choose. Of the content between the tags, a
 * button goes before the search field and everything else below it.
 */
@Component({
  selector: 'app-organisation-tree',
  imports: [Crumbs, FormsModule, Icon, IonContent, LoadFailed],
  templateUrl: './organisation-tree.html',
  styleUrl: './organisation-tree.scss',
})
export class OrganisationTree<Node extends OrganisationNode> implements OnInit {
  readonly organisation = input.required<Organisation<Node>>();
  readonly chosen = input.required<readonly Node[]>();
  readonly searchOn = input<'change' | 'blur'>('change');
  readonly choose = output<Node>();
  /** Emits when the person goes to another department or searches. */
  readonly moved = output();

  /** The opened departments, from the top to the present one. */
  readonly trail = signal<readonly Node[]>([]);
  protected readonly steps = computed(() => ['全部', ...this.trail().map(({ name }) => name)]);
  private listing: Observable<readonly Node[]> = EMPTY;
  protected readonly nodes = new Loaded(() => this.listing);
  protected readonly departments = computed(() =>
    rowsIn(this.nodes.value()).filter(this.organisation().canOpen),
  );
  protected readonly choices = computed(() =>
    rowsIn(this.nodes.value()).filter(this.organisation().canChoose),
  );

  ngOnInit() {
    this.init();
  }

  protected init() {
    this.trail.set([]);
    this.show(this.organisation().top());
  }

  protected openNext(department: Node) {
    this.moved.emit();
    this.trail.update((trail) => [...trail, department]);
    this.show(this.organisation().under(department));
  }

  protected back(step: number) {
    this.moved.emit();
    this.showEndOf(this.trail().slice(0, step));
  }

  protected search(text: string) {
    if (!text) return this.showEndOf(this.trail());
    this.moved.emit();
    this.show(this.organisation().search(text));
  }

  protected isChosen({ id }: Node) {
    return this.chosen().some((chosen) => chosen.id === id);
  }

  private showEndOf(trail: readonly Node[]) {
    const last = trail.at(-1);
    if (last) this.show(this.organisation().under(last), trail);
    else this.init();
  }

  private show(listing: Listing<Node>, trail = this.trail()) {
    this.listing = listing.pipe(
      successful,
      map(rowsIn),
      tap(() => this.trail.set(trail)),
    );
    this.nodes.load();
  }
}
