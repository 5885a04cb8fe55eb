/*
 * Runs the tree against replies that the test sends by hand, so that one request can be answered
 * after a later one was made. The page keeps a subject for each request under its name; pressing a
 * button makes the tree ask, and answering emits on the stored subject.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { Organisation, OrganisationTree } from './organisation-tree';

interface Node {
  id: string;
  name: string;
}

@Component({
  imports: [OrganisationTree],
  template: `<app-organisation-tree [organisation]="organisation" [chosen]="chosen()" />`,
})
class Page {
  readonly chosen = signal<Node[]>([]);
  readonly replies = new Map<string, Subject<ReplyEnvelope<Node[]>>>();
  readonly organisation: Organisation<Node> = {
    top: () => this.ask('top'),
    under: ({ name }) => this.ask(name),
    search: (text) => this.ask(text),
    canOpen: () => true,
    canChoose: () => false,
  };

  private ask(what: string) {
    const reply = new Subject<ReplyEnvelope<Node[]>>();
    // Asking for the same name again replaces the subject, so an answer for "A" reaches the latest
    // request for A.
    this.replies.set(what, reply);
    return reply;
  }
}

describe('OrganisationTree', () => {
  it('shows the rows of the last request, and the path to them', async () => {
    const page = TestBed.createComponent(Page);
    const element = page.nativeElement as HTMLElement;
    const texts = (selector: string) =>
      [...element.querySelectorAll(selector)].map((found) => found.textContent.replace('下级', '').trim());
    const press = async (name: string) => {
      const button = [...element.querySelectorAll('button')].find((found) =>
        found.textContent.includes(name),
      );
      button?.click();
      await page.whenStable();
    };
    const answer = async (what: string, ...names: string[]) => {
      const object = names.map((name) => ({ id: name, name }));
      page.componentInstance.replies.get(what)?.next({ status: 0, object });
      await page.whenStable();
    };

    await page.whenStable();
    await answer('top', 'A');
    await press('A');
    await answer('A', 'B');
    await press('B');
    expect(texts('nav button')).toEqual(['全部', 'A', 'B']);

    // Going back to A asks for its rows again while B is unanswered. The path stays at A, B until
    // that reply sets it.
    await press('A');
    // This reply belongs to the replaced request, so it may change neither rows nor path.
    await answer('B', 'late');
    expect(texts('.row')).toEqual(['B']);
    expect(texts('nav button')).toEqual(['全部', 'A', 'B']);
    await answer('A', 'B', 'C');
    expect(texts('.row')).toEqual(['B', 'C']);
    expect(texts('nav button')).toEqual(['全部', 'A']);
  });
});
