/*
 * Feeds two list pickers from data held in memory and shows as JSON what either of them confirms.
 * The materials go through `request`, which filters, cuts out a page and answers after a delay,
 * while the branches arrive whole and at once. `isShort` decides which picker is in the template;
 * the add button sets it, and nothing here sets it back. Both pickers write to the same `result`,
 * so the latest confirmation replaces the one before.
 */
import { JsonPipe } from '@angular/common';
import { Component, signal } from '@angular/core';
import { delay, of } from 'rxjs';
import { ListPicker } from '@/components/list-picker/list-picker';
import { Picker } from '@/components/list-picker/picker';
import { FilterMap, PageRequest } from '@/kit/replies';
import { AddButton } from '@/widgets/add-button/add-button';

interface Material {
  id: number;
  materialName: string;
  materialCode: string;
  materialTypeName: string;
  price: number;
}

const names = [
  'A4 打印纸',
  '硒鼓',
  '白板笔',
  '会议室用高清无线投屏器（含 HDMI 与 Type-C 转接线、遥控器及壁挂支架）',
  '抽纸',
];
/**
 * The place sets every value: place 0 gives id 1 and code WL20260001. Places 3, 8, 13, 18 and 23
 * get the long name and an empty type name together, since both depend on the place modulo 5.
 */
const materials = Array.from({ length: 24 }, (_, place): Material => ({
  id: place + 1,
  materialName: `${names[place % names.length]} ${place + 1}`,
  materialCode: `WL2026${String(place + 1).padStart(4, '0')}`,
  materialTypeName: place % 5 === 3 ? '' : '办公耗材',
  price: 12.5 * (place + 1),
}));

/** Answers like a server that holds these materials. */
function request({ page, pageSize }: PageRequest, { materialName, materialCode }: FilterMap<Material>) {
  // A filter that is absent becomes '', which every text includes, so it excludes nothing. A
  // material has to pass both tests.
  const found = materials.filter(
    (material) =>
      material.materialName.includes(materialName ?? '') &&
      material.materialCode.includes(materialCode ?? ''),
  );
  const size = Number(pageSize);
  // Pages count from 1. With a size of 10, page 3 takes the places 20 to 29 and gets the last 4 of
  // 24 materials; a page past the end is empty.
  const collection = found.slice((page - 1) * size, page * size);
  // `totalSize` counts what the filter found before the page was cut out, so it stays the same
  // from page to page.
  return of({ status: 0 as const, object: { collection, totalSize: found.length } }).pipe(delay(300));
}

interface Branch {
  id: string;
  bankName: string;
  subbranchName: string;
  cityName: string;
}
const branches: Branch[] = ['滨江支行', '高新技术产业开发区科技金融服务中心支行', '西湖支行'].map(
  (name, place) => ({
    id: String(place),
    bankName: '中国工商银行',
    subbranchName: `中国工商银行股份有限公司杭州${name}`,
    cityName: '杭州市',
  }),
);

/** A picker over a long list, to be searched, narrowed and unfolded; and one over a few rows that come at once. */
@Component({
  selector: 'page-picker',
  imports: [AddButton, JsonPipe, ListPicker],
  template: `
    @if (isShort()) {
      <app-list-picker pageTitle="选择银行" [picker]="branches" (confirm)="result.set($event)" />
    } @else {
      <app-list-picker pageTitle="选择物料信息" [picker]="picker" (confirm)="result.set($event)">
        <app-add-button (click)="isShort.set(true)" />
      </app-list-picker>
    }
    <output>{{ result() | json }}</output>
  `,
})
export class PickerExhibit {
  protected readonly result = signal<Partial<Material> | Partial<Branch> | undefined>(undefined);
  protected readonly isShort = signal(false);
  protected readonly branches = new Picker<Branch>({
    id: 'id',
    name: 'bankName',
    note: ({ subbranchName, cityName }) => `${subbranchName}\n所在城市:${cityName}`,
    requestAll: () => of({ status: 0, object: branches }),
  });
  /**
   * `request` receives the page and the filter for each answer, unlike `requestAll` above, which
   * takes neither. The search and the first filter share the key `materialName`.
   */
  protected readonly picker = new Picker<Material, Material>({
    id: 'id',
    name: 'materialName',
    details: [
      { label: '所属类别', key: 'materialTypeName' },
      { label: '物料编码', key: 'materialCode' },
      { label: '单价', key: 'price' },
    ],
    search: { key: 'materialName', placeholder: '请输入物料信息名称' },
    filter: [
      { text: '物料名称', key: 'materialName', type: 'text' },
      { text: '物料编码', key: 'materialCode', type: 'text' },
    ],
    request,
  });

  /**
   * Ionic calls this each time the page is about to be entered, also on a return to a page it has
   * kept. Both lists are refreshed, whichever is shown.
   */
  ionViewWillEnter() {
    this.picker.list.refresh();
    this.branches.list.refresh();
  }
}
