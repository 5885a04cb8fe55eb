/*
 * Serves the employee archives of a company: looking one up by linked account or id, listing,
 * saving and deleting. Routes read and change the shared `archives` list in place, so a saved or
 * deleted archive shows in the next request. Saving first tests for duplicates, then files the
 * pictures, and touches the list last.
 */
import type { FilterMap } from '@/kit/replies';
import type { ArchiveFilter, ArchiveSaveBody } from '@/pages/user-archives/user-archives.service';
import { ofCompany } from '../accounts';
import { StoredArchive, archiveOf, archives, followArchive, ownArchive } from '../archives';
import { Filter, Outcome, Refusal, matching, newId, on, pageOf } from '../platform';
import { filePictures } from '../resumes';

/**
 * Throws a refusal when no archive has the id, so callers can use the result without a test of
 * their own.
 */
const archiveWith = (id: string | null | undefined) => {
  const archive = archives.find(({ workinformation }) => workinformation.id === id);
  if (!archive) throw new Refusal('该档案不存在或已被删除');
  return archive;
};

for (const call of ['workinformation/getByUserId', 'workinformationForApp/getByUserId'])
  on<{ associatedId: string }>(
    `POST rest/hr/${call}`,
    ({ body }) => archiveOf(body.associatedId)?.workinformation,
  );

on<Filter<FilterMap<ArchiveFilter>>>('POST rest/hr/workinformation/list', ({ body, user }) => {
  const own = archives.filter(ofCompany(user)).map(({ workinformation }) => workinformation);
  return pageOf(own.filter(matching(body.map)), body);
});

/** The calls of employees about their own archive. */
on<Filter>('POST rest/hr/workinformation/staff', ({ body, user }) => {
  // A user without an archive gets an empty page here, not an error.
  const own = ownArchive(user);
  return pageOf(own ? [own.workinformation] : [], body);
});
on('GET rest/hr/positiveManage/getWorkinformation', ({ user }) => ownArchive(user)?.workinformation);

on('GET rest/hr/personal/getPerson', ({ query }) => archiveWith(query['id']));

on<ArchiveSaveBody>('POST rest/hr/personal/addOrEditePerson', ({ body, user }) => {
  const { personal, workinformation, education, workexperience, familymember } = body;
  const { id, jobNumber, associatedId } = workinformation;
  // This call reports errors as a message with the status 0.
  const others = archives.filter(({ workinformation: other }) => other.id !== id);
  if (others.some(({ workinformation: other }) => other.jobNumber === jobNumber))
    return new Outcome(0, '该工号已被使用');
  // An empty linked account is not compared, so several archives may go without one.
  if (associatedId && others.some(({ workinformation: other }) => other.associatedId === associatedId))
    return new Outcome(0, '该关联账号已有档案');

  // An id that matches no archive is refused here, before pictures are filed or the list is
  // changed.
  const known = id ? archiveWith(id) : undefined;
  // Worked out once, because the pictures and the stored person must carry the same id, also for a
  // new person.
  const personalId = personal.id ?? newId('personal');
  const archive: StoredArchive = {
    enterpriseId: known?.enterpriseId ?? user.record.activeEnterpriseId,
    workinformation: { ...workinformation, id: id ?? newId('archive') },
    personal: { ...personal, id: personalId },
    listEducation: education.details,
    listWorkexperience: workexperience.details,
    listFamilymember: familymember.details,
  };
  filePictures(personalId, personal, 'ib_');
  followArchive(workinformation);
  // An existing archive is overwritten in place, so it keeps its position in the list.
  if (known) Object.assign(known, archive);
  else archives.push(archive);
  return undefined;
});

on('GET rest/hr/workinformation/deleteByIds', ({ query }) => {
  // The lookup throws for an unknown id, so `indexOf` cannot give -1 here, with which `splice`
  // would drop the last archive.
  archives.splice(archives.indexOf(archiveWith(query['ids'])), 1);
  return 0;
});
