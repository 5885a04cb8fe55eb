/*
 * Renders the directive inside a small host component and looks at the resulting DOM. The link
 * cases tap an element and compare the addresses passed to `window.open`, while the others compare
 * the markup itself.
 */
import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SysConfigs } from '@/kit/sys-configs';
import { ServerHtml } from './server-html';

@Component({ imports: [ServerHtml], template: `<div [serverHtml]="html()"></div>` })
class Notice {
  readonly html = input<string | null>();
}

/**
 * Waits until the host is stable, since the HTML is not in the DOM before change detection has
 * run.
 */
async function show(html: string | null) {
  const notice = TestBed.createComponent(Notice);
  notice.componentRef.setInput('html', html);
  await notice.whenStable();
  return (notice.nativeElement as HTMLElement).querySelector('.rich-text');
}

describe('HTML from a server', () => {
  // The second value is the address expected to open, with SERVER replaced by `SYSTEM_BASE` below;
  // undefined means that nothing may open.
  it.each([
    ['https://example.com/a?b=1', 'https://example.com/a?b=1'],
    ['notices/1', 'SERVER/notices/1'],
    ['intent://pay#Intent;end', undefined],
    ['alipayqr://platformapi/startapp', undefined],
    ['javascript:alert(1)', undefined],
    ['#part', undefined],
  ])('has a link to %s that opens %s, never in place of the app', async (href, opened) => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    const shown = await show(`<p><a href="${href}"><b>详情</b></a></p>`);
    // The tap lands on the `b` inside the link, so it has to bubble up to the directive. Without
    // `cancelable`, `defaultPrevented` would stay false whatever the handler did.
    const tap = new MouseEvent('click', { bubbles: true, cancelable: true });
    shown?.querySelector('b')?.dispatchEvent(tap);
    const root = TestBed.inject(SysConfigs).SYSTEM_BASE;
    expect(open.mock.calls.map(([address]) => address)).toEqual(
      opened ? [opened.replace('SERVER', root)] : [],
    );
    expect(tap.defaultPrevented).toBe(true);
    open.mockRestore();
  });

  // Comparing the whole markup also proves that the `onerror` attribute is gone.
  it('takes its pictures from the server', async () => {
    const shown = await show('<img src="files/plan.png" onerror="alert(1)">');
    expect(shown?.innerHTML).toBe(`<img src="${TestBed.inject(SysConfigs).SERVER_HOST}files/plan.png">`);
  });

  it('is empty where there is none', async () => {
    expect((await show(null))?.innerHTML).toBe('');
  });
});
