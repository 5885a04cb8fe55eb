/*
 * Runs both calls against a fake server and records what a caller would take for a success. A save
 * fails if its reply has a message, even with status 0; a deletion yields true only for the number
 * 0, not for the text '0'.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ArchiveSaveBody, UserArchivesService } from './user-archives.service';

// For these two calls the status 0 is not enough for a success.
it.each([
  ['save', { status: 0, message: null }, [undefined]],
  ['save', { status: 0 }, [undefined]],
  ['save', { status: 0, message: '该工号已被使用' }, []],
  ['save', { status: 3 }, []],
  ['save', null, []],
  ['delete', { status: 0, object: 0 }, [true]],
  ['delete', { status: 0, object: 1 }, [false]],
  ['delete', { status: 0, object: '0' }, [false]],
  ['delete', { status: 0 }, [false]],
] as const)('to %s an archive, answered with %j, gives %j', (call, reply, outcomes) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const archives = TestBed.inject(UserArchivesService);
  // Stays empty without a success, whereas a success that carries no object leaves one undefined
  // entry.
  const heard: unknown[] = [];
  const asked =
    call === 'save' ? archives.addOrEditArchives({} as ArchiveSaveBody) : archives.delArchives('1');
  // The request is sent only on subscribing, so this must come before the reply is flushed.
  asked.subscribe((outcome) => {
    if (outcome.status === 0) heard.push(outcome.object);
  });
  // The predicate accepts whatever address is called, but fails unless there is exactly one
  // request.
  TestBed.inject(HttpTestingController)
    .expectOne(() => true)
    .flush(reply);
  expect(heard).toEqual(outcomes);
});
