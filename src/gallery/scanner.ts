/*
 * Starts a scan on entering the page and again on each press of the button, and shows the text
 * read or the error in `outcome`.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Subject, takeUntil } from 'rxjs';
import { QrScanner } from '@/platform/qr-scanner';
import { PageHeader } from '@/widgets/page-header/page-header';

/** A page that shows the camera behind it until it is left. */
@Component({
  selector: 'page-scanner',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="Scanner"><button class="link" (click)="read()">read</button></ion-header>
    <ion-content>
      <output class="card">{{ outcome() }}</output>
    </ion-content>
  `,
})
export class ScannerExhibit {
  private readonly scanner = inject(QrScanner);
  /**
   * Emits on leaving, which unsubscribes from a scan still running. It is never completed, so the
   * same subject also serves later visits.
   */
  private readonly left = new Subject<void>();
  protected readonly outcome = signal('');

  ionViewDidEnter() {
    this.read();
  }

  ionViewWillLeave() {
    this.left.next();
  }

  protected read() {
    this.scanner
      .read()
      .pipe(takeUntil(this.left))
      .subscribe({
        next: (text) => this.outcome.set(text),
        // An error ends this subscription, and the next `read` makes a new one.
        error: (error: unknown) => this.outcome.set(String(error)),
      });
  }
}
