import { Component, OnInit, computed, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { Observable, Subject, switchAll, tap } from 'rxjs';
import { ReplyEnvelope, successful } from '@/kit/replies';
import { Crumbs } from '../crumbs/crumbs';
import { Icon } from '../icon/icon';

interface OrganisationNode {
  id: string;
  name: string;
}
type Listing<Node> = Observable<ReplyEnvelope<Node[] | undefined>>;

/** What a picker lists of an organisation, and which of it can be opened or chosen. */
export interface Organisation<Node> {
  top(): Listing<Node>;
  under(department: Node): Listing<Node>;
  search(text: string): Listing<Node>;
  canOpen(node: Node): boolean;
  canChoose(node: Node): boolean;
}

/**
 * An organisation to walk through from the top or to search in, with rows to choose. The page between the tags may
 * put a button before the search field and anything else below it.
 */
@Component({
  selector: 'app-organisation-tree',
  imports: [Crumbs, FormsModule, Icon, IonContent],
  templateUrl: './organisation-tree.html',
  styleUrl: './organisation-tree.scss',
})
export class OrganisationTree<Node extends OrganisationNode> implements OnInit {
  readonly organisation = input.required<Organisation<Node>>();
  readonly chosen = input.required<readonly Node[]>();
  readonly searchOn = input<'change' | 'blur'>('change');
  readonly choose = output<Node>();
  /** The person left the present rows for another department or for a search. */
  readonly moved = output();

  /** The departments opened, from the top to the one that is shown. */
  readonly trail = signal<readonly Node[]>([]);
  protected readonly steps = computed(() => ['全部', ...this.trail().map(({ name }) => name)]);
  private readonly nodes = signal<readonly Node[] | undefined>(undefined);
  protected readonly departments = computed(() => this.nodes()?.filter(this.organisation().canOpen) ?? []);
  protected readonly choices = computed(() => this.nodes()?.filter(this.organisation().canChoose) ?? []);
  protected readonly isEmpty = computed(() => this.nodes()?.length === 0);
  private readonly listings = new Subject<Observable<unknown>>();

  constructor() {
    // A newer listing ends the one on its way.
    this.listings.pipe(switchAll(), takeUntilDestroyed()).subscribe();
  }

  ngOnInit() {
    this.init();
  }

  protected init() {
    this.trail.set([]);
    this.nodes.set(undefined);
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
    const shown = listing.pipe(
      successful(),
      tap((nodes) => {
        this.trail.set(trail);
        this.nodes.set(Array.isArray(nodes) ? nodes : []);
      }),
    );
    this.listings.next(shown);
  }
}
