/*
 * Tests which window messages reach Alipay through the payment page, and which addresses the page
 * puts into a frame. A helper builds the page with an Alipay that merely collects the codes it is
 * given.
 */
import { TestBed } from '@angular/core/testing';
import { PageStack } from '@/navigation/page-stack';
import { Alipay } from '@/providers/alipay';
import { ParkingPaymentPage } from './parking-payment';

describe('ParkingPaymentPage', () => {
  async function open(url: string) {
    const codes: string[] = [];
    TestBed.configureTestingModule({
      providers: [
        { provide: Alipay, useValue: { open: (code: string) => codes.push(code) } },
        { provide: PageStack, useValue: {} },
      ],
    });
    const page = TestBed.createComponent(ParkingPaymentPage);
    page.componentRef.setInput('url', url);
    await page.whenStable();
    return { codes, frame: (page.nativeElement as HTMLElement).querySelector('iframe') };
  }

  it('hands over only what the framed page asks for', async () => {
    const { codes, frame } = await open('https://parking.example.com/');
    // The source is set by hand, so a message can seem to come from any window. Dispatching is
    // synchronous, so the codes can be checked right after it.
    const post = (source: Window | null | undefined, data: unknown) =>
      window.dispatchEvent(new MessageEvent('message', { source, data }));
    const payment = { name: 'alipay', type: 'https://qr.example.com/?a=1&b=2' };
    // First the right message from wrong sources, then wrong messages from the right source.
    post(window, payment);
    post(null, payment);
    post(frame?.contentWindow, null);
    post(frame?.contentWindow, { name: 'resize' });
    expect(codes).toEqual([]);
    post(frame?.contentWindow, payment);
    // The & inside the address arrives as %26, so both parameters remain part of one code.
    expect(codes).toEqual(['https%3A%2F%2Fqr.example.com%2F%3Fa%3D1%26b%3D2']);
  });

  it('frames web pages only', async () => {
    expect((await open('javascript:alert(1)')).frame).toBeNull();
  });
});
