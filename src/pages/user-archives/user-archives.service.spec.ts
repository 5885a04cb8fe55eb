import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { ArchiveSaveBody, UserArchivesService } from './user-archives.service';

describe('UserArchivesService', () => {
  function answer(call: 'save' | 'delete', reply: object | null) {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    const archives = TestBed.inject(UserArchivesService);
    const outcomes: unknown[] = [];
    const asked: Observable<string | boolean> =
      call === 'save' ? archives.addOrEditArchives({} as ArchiveSaveBody) : archives.delArchives('1');
    asked.subscribe((outcome) => outcomes.push(outcome));
    TestBed.inject(HttpTestingController)
      .expectOne(() => true)
      .flush(reply);
    return outcomes;
  }

  // Neither goes by the status, as other calls do.
  it.each([
    ['save', { status: 0, message: null }, ['']],
    ['save', { status: 0 }, ['']],
    ['save', { status: 0, message: '该工号已被使用' }, ['该工号已被使用']],
    ['save', null, []],
    ['delete', { status: 0, object: 0 }, [true]],
    ['delete', { status: 0, object: 1 }, [false]],
    ['delete', { status: 0, object: '0' }, [false]],
    ['delete', { status: 0 }, [false]],
  ] as const)('to %s, answered with %j, gives %j', (call, reply, outcomes) => {
    expect(answer(call, reply)).toEqual(outcomes);
  });
});
