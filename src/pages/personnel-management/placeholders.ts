/*
 * Four page components that show nothing but a header: each passes a fixed title to it and has no
 * state, inputs or server calls. They share no base class, so one can be filled in without
 * touching the others.
 */
import { Component } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';

// These pages have an address, but no content yet.

@Component({
  selector: 'page-leave-management',
  imports: [PageHeader],
  template: `<ion-header pageTitle="leave-management" />`,
})
export class LeaveManagementPage {}

@Component({
  selector: 'page-employment-management',
  imports: [PageHeader],
  template: `<ion-header pageTitle="employment-management" />`,
})
export class EmploymentManagementPage {}

@Component({
  selector: 'page-attendance-management',
  imports: [PageHeader],
  template: `<ion-header pageTitle="attendance-management" />`,
})
export class AttendanceManagementPage {}

@Component({
  selector: 'page-entry-register-manage',
  imports: [PageHeader],
  template: `<ion-header pageTitle="entry-register-manage" />`,
})
export class EntryRegisterManagePage {}
