import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Observable, Subject, filter, map, of, race, switchMap, take, tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { CompanyManageService } from './company-manage.service';

/** The start page for people who run a company. No other page opens it, only its address. */
@Component({
  selector: 'page-company-manage',
  imports: [Icon, IonContent, LoadFailed],
  templateUrl: './company-manage.html',
  styleUrl: './company-manage.scss',
})
export class CompanyManagePage {
  private readonly service = inject(CompanyManageService);
  private readonly appConfig = inject(AppConfigService);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAccepted = accepted();
  protected readonly stack = inject(PageStack);

  /** Whether somebody is signed in. Loading it also makes company management their active system. */
  protected readonly signedIn = new Loaded(() =>
    this.appConfig.getLoginStatus().pipe(switchMap((signedIn) => (signedIn ? this.enter() : of(false)))),
  );
  protected readonly user = this.appConfig.user;
  /** Undefined until it is known. A sign-in on another phone ends the session while the page is open. */
  protected readonly isSignedIn = computed(() => this.signedIn.value() && !!this.user().id);
  protected readonly companies = computed(() => rowsIn(this.user().userEnterpriseDto));
  protected readonly active = computed(() =>
    this.companies().find(({ id }) => id === this.user().activeEnterpriseId),
  );
  protected readonly choosing = signal(false);
  private readonly switched = new Subject<true>();

  ionViewWillEnter() {
    this.signedIn.load();
  }

  protected choose(id: string) {
    if (id === this.active()?.id) return;
    this.service
      .switchEnterprise(id)
      .pipe(this.whenAccepted)
      .subscribe((user) => {
        this.switched.next(true);
        this.appConfig.setUser(user);
        this.choosing.set(false);
        this.toasts.showInfoString('切换成功');
      });
  }

  protected addCompany() {
    this.choosing.set(false);
    void this.stack.push('CompanyAddPage');
  }

  private enter(): Observable<boolean> {
    const entered = this.service.switchRentorSysTypePC(!!this.signedIn.value()).pipe(
      successful,
      filter(Boolean),
      tap((user) => this.appConfig.setUser(user)),
      map(() => true),
    );
    // A reply that comes after the person has switched companies still names the former one.
    return race(entered, this.switched).pipe(take(1));
  }
}
