import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { computed } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DataDictService } from './data-dict-service';

describe('DataDictService', () => {
  it('repeats a failed request for the vocabularies, and updates open forms', () => {
    vi.useFakeTimers();
    localStorage.clear();
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    const server = TestBed.inject(HttpTestingController);
    const dictionary = TestBed.inject(DataDictService);
    const offered = computed(() => dictionary.getDataDicts('staff_type').map(({ label }) => label));
    const answer = (object: object | null) => {
      server.expectOne(({ url }) => url.endsWith('listDatadict')).flush({ status: 0, object });
    };
    dictionary.load();
    answer(null);
    for (const empty of [{}, { staff_type: null }]) {
      server.verify();
      vi.advanceTimersByTime(30_000);
      answer(empty);
    }
    expect(offered()).toEqual([]);
    vi.advanceTimersByTime(30_000);
    answer({ staff_type: [{ code: 'ZS', label: '正式' }] });
    expect(offered()).toEqual(['正式']);
    vi.advanceTimersByTime(300_000);
    server.verify();
    vi.useRealTimers();
  });
});
