/*
 * Tests how stored and newly uploaded photos are merged, and when a save may go ahead. `open`
 * replaces the upload service by one that records each request and leaves it pending, so a test
 * decides the order of the replies. Places count requests in the order they were made: after the
 * first `load`, 0 is faces and 1 is degrees.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { ReplyEnvelope } from '@/kit/replies';
import { RecordPhotos } from './record-photos';
import { TqUploadService } from './tq-upload-service';

const photo = (id: string, more = {}) => ({ id, ...more }) as AttachmentRecord;

describe('RecordPhotos', () => {
  function open() {
    const requests: { of: string; reply: Subject<ReplyEnvelope<AttachmentRecord[]>> }[] = [];
    const listAllToJson = ({ businessId, businessCode }: Record<string, string>) => {
      const reply = new Subject<ReplyEnvelope<AttachmentRecord[]>>();
      requests.push({ of: `${businessCode} of ${businessId}`, reply });
      return reply;
    };
    TestBed.configureTestingModule({
      providers: [{ provide: TqUploadService, useValue: { listAllToJson } }],
    });
    // `RecordPhotos` calls `inject` in its field initialisers, so it has to be created in an
    // injection context.
    const photos = TestBed.runInInjectionContext(
      () => new RecordPhotos({ faces: 'photo', degrees: 'degree' }),
    );
    const answer = (place: number, ...object: AttachmentRecord[]) => {
      requests[place]?.reply.next({ status: 0, object });
      requests[place]?.reply.complete();
    };
    // Completes without a value, which `PhotoKind` takes as a failure: its state is still `asked`
    // when the request ends.
    const fail = (place: number) => requests[place]?.reply.complete();
    const saved: unknown[] = [];
    const save = () =>
      photos.complete().subscribe(({ faces, degrees }) => saved.push([faces, degrees].map(idsOf)));
    return { photos, requests, answer, fail, saved, save };
  }
  const idsOf = (photos: readonly AttachmentRecord[]) => photos.map(({ id }) => id).join();

  it('gives the photos of a new record without a request', () => {
    const { photos, requests, save, saved } = open();
    // Nothing is stored for a new record, so a photo marked for removal is simply left out.
    photos.kinds.faces.control.setValue([photo('new'), photo('taken back', { delTag: 1 })]);
    save();
    expect([saved, requests]).toEqual([[['new', '']], []]);
  });

  it('keeps photos that were uploaded before the stored ones had loaded, and lists those to be removed first', () => {
    const { photos, answer, save, saved } = open();
    const { control } = photos.kinds.faces;
    photos.load('7');
    control.setValue([photo('new')]);
    answer(0, photo('a'), photo('b'));
    answer(1);
    expect(idsOf(control.value)).toBe('a,b,new');
    // With stored photos the mark has to reach the server, so b stays in the list and moves to the
    // front.
    control.setValue(control.value.map((one) => (one.id === 'b' ? { ...one, delTag: 1 } : one)));
    save();
    expect(saved).toEqual([['b,a,new', '']]);
  });

  it('has each stored photo once, also after several replies', () => {
    const { photos, answer } = open();
    const { control } = photos.kinds.faces;
    photos.load('7');
    control.setValue([photo('new')]);
    answer(0, photo('a', { testId: '000001' }), photo('b', { testId: '000002' }));
    photos.load('7');
    // The first reply held a and b, so both count as former photos and are dropped from the list;
    // the new reply brings back a alone, and the upload stays.
    answer(2, photo('a', { testId: '000001' }));
    expect(idsOf(control.value)).toBe('a,new');
  });

  it('emits nothing to be saved until all kinds have loaded', () => {
    const { photos, requests, answer, fail, save, saved } = open();
    photos.load('7');
    answer(0, photo('a'));
    fail(1);
    expect(photos.kinds.degrees.state()).toBe('failed');
    save();
    // The save asked for degrees again as request 2. When that ends empty, the joined result
    // completes without emitting, and the next save makes request 3.
    fail(2);
    expect([saved, photos.kinds.degrees.state()]).toEqual([[], 'failed']);
    save();
    answer(3, photo('c'));
    expect(saved).toEqual([['a', 'c']]);
    expect(requests.map((request) => request.of)).toEqual([
      'photo of 7',
      'degree of 7',
      'degree of 7',
      'degree of 7',
    ]);
  });

  it('ignores a second reply', () => {
    const { photos, answer, save, saved } = open();
    photos.load('7');
    answer(1);
    save();
    answer(2, photo('a'));
    photos.kinds.faces.control.setValue([]);
    // The late reply to the first load finds faces already complete, so the photo removed a line
    // earlier does not return.
    answer(0, photo('a'));
    expect([saved, photos.kinds.faces.control.value]).toEqual([[['a', '']], []]);
  });
});
