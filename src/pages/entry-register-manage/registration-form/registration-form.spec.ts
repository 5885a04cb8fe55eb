/*
 * Tests what a registration form objects to and what it sends when saved. The page stack, dialogs
 * and toasts are stubs, and the HTTP testing backend stands in for the server. A table of cases
 * changes the person and the first row of a history and compares the toasts; the last test goes
 * the whole way from a stored record to the body of the save request.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { HistoryRow, Person, Registration, SavedRegistration } from '../entry-register.service';
import { RegistrationForm } from './registration-form';

describe('RegistrationForm', () => {
  // Collects the text of each toast, in order, and starts empty for each test.
  let told: string[];
  let form: RegistrationForm;

  beforeEach(() => {
    told = [];
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: PageStack, useValue: {} },
        { provide: Dialogs, useValue: { confirm: () => Promise.resolve(true) } },
        { provide: ToastMessageService, useValue: { showInfoString: (text: string) => told.push(text) } },
      ],
    });
    // The fields of the form call `inject`, so it can only be created in an injection context,
    // after the providers are configured.
    form = TestBed.runInInjectionContext(() => new RegistrationForm());
  });

  const named = { name: '简一凡', personID: '330108199605120011' };
  const school = { school: '浙江大学', major: '数学', startTime: '2014-09-01', endTime: '2018-06-30' };
  const job = { company: '云帆', startTime: '2018-07-01', endTime: '2020-01-31', salary: '9000' };

  // Rows belong to the histories by place: education, work, family. An empty object keeps the
  // blank row, so `[{}, { dept: '项目部' }]` tests the work history alone.
  it.each<[string, Person, HistoryRow[], string[]]>([
    ['nobody named', { name: '', personID: '' }, [], ['请输入']],
    ['blank rows', named, [], []],
    ['a height with a fraction', { ...named, height: '170.5' }, [], []],
    ['a height with its unit', { ...named, height: '1.7m', weight: '-1' }, [], ['请输入数字']],
    ['a negative weight', { ...named, weight: '-1' }, [], ['请输入大于或等于0']],
    ['a school by its degree alone', named, [{ education: '4' }], ['教育经历：请输入学校']],
    ['a school without its form', named, [school], ['教育经历：请输入就学形式']],
    ['a job by its department alone', named, [{}, { dept: '项目部' }], ['工作经历：请输入公司名称']],
    ['a job without its years', named, [{}, { company: '云帆' }], ['工作经历：请选择开始时间']],
    ['a job in full', named, [{}, { ...job, reasonLeave: '搬家', witnessContact: '王经理' }], []],
    ['a relative by the age alone', named, [{}, {}, { age: '58' }], ['家庭成员：请输入关系']],
    ['a stored row that was emptied', named, [{ id: '7', defag: 2, school: null }], []],
    ['a row and a person at fault', { ...named, height: 'x' }, [{ education: '4' }], ['请输入数字']],
  ])('judges %s', (_, person, rows, objections) => {
    form.person.patchValue(person as typeof form.person.value);
    rows.forEach((row, place) => form.histories[place]?.rows.update(([blank]) => [{ ...blank, ...row }]));
    expect(form.isRight()).toBe(!objections.length);
    expect(told).toEqual(objections);
  });

  it('sends back what it was given, and asks for the pictures first', async () => {
    const server = TestBed.inject(HttpTestingController);
    // Months of `Date` count from 0, so 4 is May and the day expected below is 1996-05-12.
    const stored = {
      personal: {
        ...named,
        id: '7',
        gender: 1,
        maritalStatus: null,
        birthDate: new Date(1996, 4, 12).getTime(),
        graduationTime: '',
        createTime: 1766476800000,
        completionStatus: '1',
        score: 5,
      },
      listEducation: [
        { ...school, id: '71', startTime: '2014-09-01 00:00:00', formStudy: '全日制', rank: 3 },
      ],
      listWorkexperience: null,
    };
    form.fill(stored as unknown as Registration);
    form.submit();
    // Lets the promise of the confirmation settle. Before that no picture has been asked for by
    // the saving itself.
    await Promise.resolve();
    const diploma = { id: 'p1', requestLink: '/p1', thumbnailLink: '/p1' };
    for (const asked of server.match(({ url }) => url.endsWith('attachment/listAllToJson'))) {
      const { businessCode } = asked.request.body as { businessCode: string };
      // Flushing a cancelled request would throw, so such requests are passed over.
      if (!asked.cancelled) asked.flush({ status: 0, object: businessCode === 'diploma' ? [diploma] : [] });
    }

    // The save request exists only once the pictures have been answered; `expectOne` also fails if
    // there are two.
    const { body } = server.expectOne(({ url }) => url.endsWith('addOrEditePersonAnon')).request;
    const { personal, education, workexperience, deleteEducation } = body as SavedRegistration;
    expect(personal).toMatchObject({
      ...named,
      id: '7',
      gender: 1,
      maritalStatus: null,
      birthDate: '1996-05-12',
      graduationTime: null,
      createTime: 1766476800000,
      completionStatus: '1',
      diplomaachments: [diploma],
      photoachments: [],
    });
    expect(personal).not.toHaveProperty('score');
    // `rank` is dropped, the time of day is cut off, and the fields the stored school lacks come
    // back as null.
    expect(education.details).toEqual([
      { ...school, id: '71', education: null, certificate: null, formStudy: '全日制', defag: 2 },
    ]);
    // A list that is null leaves one blank row, which is sent too. Rows of this history have no
    // `defag`.
    expect(workexperience.details).toMatchObject([{ id: '', company: '' }]);
    expect(workexperience.details[0]).not.toHaveProperty('defag');
    expect(deleteEducation).toEqual([]);
  });
});
