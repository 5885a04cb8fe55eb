import { Component } from '@angular/core';
@Component({ selector: 'page-park-shop-desc', template: '' })
export class ParkShopDescPage {}
