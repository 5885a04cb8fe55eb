/*
 * Shows stock in two slides: slide 0 is the whole list, any other leads through the categories.
 * There, `trail` decides which level of categories is loaded and `category` which one's stock is
 * requested, while `opened` and the crumbs are derived from both. `goTo` is the one place that
 * changes the trail, and it closes an opened category as well. Records chosen in either slide go
 * to the supplement page.
 */
import { Component, computed, effect, inject, signal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { map } from 'rxjs';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { StockRecord } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { onePage, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { Dialogs } from '@/providers/dialogs';
import { AddButton } from '@/widgets/add-button/add-button';
import { Crumbs } from '@/widgets/crumbs/crumbs';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';
import { InventoryService, MaterialCategoryNode, StockFilter } from './inventory.service';
import { StockCards } from './stock-cards';

/**
 * Names every field of `StockFilter`, so passing it to `narrow` also covers fields that were set
 * earlier. A field added to the filter belongs here, too.
 */
const unfiltered = {
  stockName: null,
  typeName: null,
  materialCode: null,
  materialName: null,
  unitCode: null,
};

/** The current stock, as one list or by category. Selected records can be restocked. */
@Component({
  selector: 'page-current-inventory',
  imports: [
    AddButton,
    Crumbs,
    FilterButton,
    Icon,
    IonFooter,
    ListContent,
    PageHeader,
    SlideTitles,
    Slides,
    StockCards,
  ],
  templateUrl: './current-inventory.html',
  styleUrl: './current-inventory.scss',
})
export class CurrentInventoryPage {
  private readonly inventory = inject(InventoryService);
  private readonly dictionary = inject(DataDictService);
  private readonly dialogs = inject(Dialogs);
  protected readonly stack = inject(PageStack);
  protected readonly selected = signal(0);

  protected readonly all = new PagedList<StockRecord, StockFilter>(
    (page, filter) => this.inventory.inventoryList(page, filter),
    { filter: unfiltered },
  );
  protected readonly controls = computed((): SearchControl<StockFilter>[] => [
    { text: '仓库名称', type: 'text', key: 'stockName' },
    { text: '物料分类名称', type: 'text', key: 'typeName' },
    { text: '物料编码', type: 'text', key: 'materialCode' },
    { text: '物料名称', type: 'text', key: 'materialName' },
    { text: '单位', type: 'selectonly', key: 'unitCode', options: this.dictionary.getDataDicts('UNITCODE') },
  ]);

  /** The path of categories that were opened with "下级", and the categories below the last one. */
  private readonly trail = signal<readonly MaterialCategoryNode[]>([]);
  /**
   * With an empty trail the id is undefined, which the service turns into a request for the top
   * level. A level arrives in one reply, so it is presented as a single page.
   */
  protected readonly categories = new PagedList(() =>
    this.inventory.getTypeTree(this.trail().at(-1)?.id).pipe(successful, map(onePage)),
  );
  /**
   * The category that was tapped last, whether or not it has stock; `opened` is the one to use for
   * what is in view.
   */
  private readonly category = signal<MaterialCategoryNode | undefined>(undefined);
  /** The filter of the whole list applies here, too. */
  protected readonly ofCategory = new PagedList<StockRecord, StockFilter>((page, filter) =>
    this.inventory.inventoryList(page, { ...this.all.filter(), ...filter }),
  );
  /** The category whose stock is shown or failed to load. When it has none, the categories stay in view. */
  protected readonly opened = computed(() =>
    this.ofCategory.rows().length || this.ofCategory.hasFailed() ? this.category() : undefined,
  );
  /**
   * With A and B in the trail and C opened, the steps are 全部, A, B, C. Index 0 is the top, so a
   * category in the trail has an index one higher than its place there.
   */
  protected readonly steps = computed(() => {
    const opened = this.opened();
    const categories = opened ? [...this.trail(), opened] : this.trail();
    return ['全部', ...categories.map(({ typeName }) => typeName)];
  });

  protected readonly isChoosing = signal(false);
  /**
   * Holds whole records and not just ids, because the supplement page builds its lines from them.
   */
  protected readonly chosen = signal<readonly StockRecord[]>([]);

  constructor() {
    effect(() => {
      // An empty category is not opened, so without this message a tap on it would seem to have
      // done nothing.
      if (this.ofCategory.isEmpty()) void this.dialogs.alert('改分类下没有物料');
    });
  }

  /**
   * Refreshes just the list in view, and keeps the slide, the trail and the opened category when
   * the person comes back from another page.
   */
  ionViewWillEnter() {
    if (!this.selected()) this.all.refresh();
    else if (this.opened()) this.ofCategory.refresh();
    else this.categories.refresh();
  }

  /** Resets a slide, also when its title is tapped again. */
  protected select(slide: number) {
    this.selected.set(slide);
    this.isChoosing.set(false);
    this.chosen.set([]);
    // Only the first slide drops the filter. Going to the categories keeps it, since the stock of
    // a category is filtered by it as well.
    if (slide) this.goTo([]);
    else this.all.narrow(unfiltered);
  }

  protected open(category: MaterialCategoryNode) {
    // Set before the request, because `opened` turns to this category as soon as its list has rows
    // or has failed.
    this.category.set(category);
    // The merged filter puts this name over a `typeName` set for the whole list, while its other
    // fields, such as the warehouse, still apply.
    this.ofCategory.narrow({ typeName: category.typeName });
  }

  protected goBelow(category: MaterialCategoryNode) {
    this.goTo([...this.trail(), category]);
  }

  /**
   * With the steps 全部, A, B, C and C opened, step 1 leaves the trail at A, step 2 closes C and
   * shows what is below B, and step 3 does nothing, being the current one. Step 0 resets the
   * slide, including the selection.
   */
  protected back(step: number) {
    if (!step) this.select(1);
    else if (step < this.steps().length - 1) this.goTo(this.trail().slice(0, step));
  }

  protected restock() {
    // Taken before the selection is cleared. Setting the signal replaces the array, so the one
    // passed to the next page keeps its records.
    const data = this.chosen();
    if (!data.length) return void this.dialogs.alert('请选择要补库的仓库');
    void this.stack.push('CurrentInventorySupplementPage', { data });
    this.chosen.set([]);
    this.isChoosing.set(false);
  }

  /**
   * The trail has to change before the reload, because the request reads its last entry. Clearing
   * the category hides its stock even while `ofCategory` still holds rows from before.
   */
  private goTo(trail: readonly MaterialCategoryNode[]) {
    this.trail.set(trail);
    this.category.set(undefined);
    this.categories.reload();
  }
}
