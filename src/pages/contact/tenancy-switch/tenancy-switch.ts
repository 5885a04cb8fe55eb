/*
 * Offers the tenancies in the user record and asks the server to change to the chosen one. The
 * server answers with a new user record, which goes to `AppConfigService`. The `switched` event
 * then tells the surrounding page to catch up.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { TenancyRecord } from '@/providers/user-record';
import { Icon } from '@/widgets/icon/icon';
import { ContactService } from '../contact.service';

/** Names the active tenancy and its park, and changes to another one. */
@Component({
  selector: 'app-tenancy-switch',
  imports: [Icon],
  templateUrl: './tenancy-switch.html',
  styleUrl: './tenancy-switch.scss',
})
export class TenancySwitch {
  readonly switched = output();
  private readonly contact = inject(ContactService);
  private readonly appConfig = inject(AppConfigService);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAccepted = accepted();

  protected readonly user = this.appConfig.user;
  /**
   * A record without the list gives an empty choice instead of an error.
   */
  protected readonly tenancies = computed(() => this.user().conversionDto ?? []);
  protected readonly choosing = signal(false);

  protected choose(tenancy: TenancyRecord) {
    this.contact
      .refreshUsingTenantry(tenancy)
      .pipe(this.whenAccepted)
      .subscribe((user) => {
        // Comes before `switched`, because a listener such as `takeUpTenancy` in `ContactPage`
        // reads the active tenancy from the user record.
        this.appConfig.setUser(user);
        // Closed only after the reply has been accepted, so the choice stays open until then.
        this.choosing.set(false);
        this.toasts.showInfoString('切换成功');
        this.switched.emit();
      });
  }
}
