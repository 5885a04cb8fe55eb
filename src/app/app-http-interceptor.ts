import { HttpErrorResponse, HttpEvent, HttpHandlerFn, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { EMPTY, NEVER, Observable, catchError, defer, filter, finalize, takeUntil, timeout } from 'rxjs';
import { isUntold } from '@/kit/replies';
import { Navigation } from '@/navigation/navigation';
import { KeyValueStorage } from '@/platform/storage';
import { AccessProof } from '@/providers/access-proof';
import { AppConfigService } from '@/providers/app-config-service';
import { AppEvents } from '@/providers/app-events';
import { Dialogs } from '@/providers/dialogs';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { isChange, unknownOutcome } from '@/providers/server-calls';

/**
 * Every request passes here. It gets the session headers and, unless it is silent, covers the app while it runs.
 * Failures are shown here and nowhere else: the caller's observable just completes, without a value or an error.
 */
@Injectable({ providedIn: 'root' })
export class AppHttpInterceptor {
  private readonly storage = inject(KeyValueStorage);
  private readonly proof = inject(AccessProof);
  private readonly overlay = inject(LoadingOverlay);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly events = inject(AppEvents);
  private readonly signedOut = inject(AppConfigService).signedOut;
  /** The texts of the alerts that are open. */
  private readonly alerts = new Set<string>();
  private canToLogin = true;

  constructor() {
    this.events.canToLogin.subscribe(() => (this.canToLogin = true));
  }

  intercept(request: HttpRequest<unknown>, next: HttpHandlerFn): Observable<HttpEvent<unknown>> {
    return defer(() => {
      const silent = request.headers.get('is-not-loading') === 'true';
      const uncover = silent ? undefined : this.overlay.cover();
      return next(this.withSession(request)).pipe(
        // A connection lost underground may never report an error, and the app would stay covered.
        timeout(120_000),
        filter((event) => !(event instanceof HttpResponse) || this.passes(event, request)),
        catchError((failure: unknown) => {
          if (!request.context.get(isUntold)) this.report(failure, request);
          return EMPTY;
        }),
        // Nobody signs out while a request covers the app. A late reply to a silent one could sign the person in again.
        takeUntil(silent ? this.signedOut : NEVER),
        finalize(() => uncover?.()),
      );
    });
  }

  private withSession(request: HttpRequest<unknown>) {
    return request.clone({
      setHeaders: { 'X-Access-Token': this.storage.get('token') ?? '', 'Access-Token': this.proof.create() },
    });
  }

  /** Whether a reply reaches its caller. A failure that does not is alerted. */
  private passes({ status: httpStatus, body }: HttpResponse<unknown>, request: HttpRequest<unknown>) {
    const { status, message } = (body ?? {}) as { status?: number; message?: string | null };
    const wanted = request.headers.get('is-not-alert') === 'true';
    const failed = status === 888 || (!wanted && (status === 500 || status === 700 || status === 800));
    if (httpStatus !== 200 || !failed) return true;
    if (!request.context.get(isUntold)) this.alert(message, request);
    return false;
  }

  private report(failure: unknown, request: HttpRequest<unknown>) {
    const status = failure instanceof HttpErrorResponse ? failure.status : undefined;
    const noAccess = '系统不能正常访问，请联系系统管理员。';
    const hint = request.context.get(isChange) ? `\n${unknownOutcome}` : '';
    if (status === 401) this.reportExpired((failure as HttpErrorResponse).error);
    else if (status === 403 || status === 404) this.alert(noAccess, request);
    else if (status === 500 || status === 504) this.alert(noAccess + hint, request);
    else this.alert('网络异常，请检查手机网络设置' + hint, request);
  }

  private reportExpired(body: unknown) {
    const message = (body as { msg?: unknown } | null)?.msg;
    if (typeof message === 'string' && message)
      void this.dialogs.alert(message).then((confirmed) => (confirmed ? this.toSignIn() : undefined));
    else void this.toSignIn();
  }

  private async toSignIn() {
    if (!this.canToLogin) return;
    this.canToLogin = false;
    // The phone's back button then leaves the app instead of returning to the tabs.
    this.storage.set('isLogin', '0');
    if ((await this.navigation.active()?.topPage()) !== 'LoginUser') this.events.root.next();
  }

  /** One network failure ends many requests: only what changes something adds an alert to those that are open. */
  private alert(message: string | null | undefined, { context }: HttpRequest<unknown>) {
    const text = message ?? '';
    if (context.get(isChange) ? this.alerts.has(text) : this.alerts.size) return;
    this.alerts.add(text);
    void this.dialogs.alert(text).finally(() => this.alerts.delete(text));
  }
}
