import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setErrorHandler } from '../../engine/host/report';
import { DisplayNode, stage, viewRoot } from '../../engine/index';
import { advance } from '../../engine/testing';
import { BaseView } from './BaseView';
import { RegClassController, registerView } from './RegClassController';
import { ViewController } from './ViewController';

const views = ViewController.getInstance();

class SampleView extends BaseView<string> {
  override initView(): void {
    if (this.viewData === 'broken') throw new Error('broken');
    this.showInMiddle(new DisplayNode()).name = this.viewData;
  }
}
class HighView extends SampleView {
  override getZOrder(): number {
    return 200;
  }
}

const register = registerView as (id: string, view: new () => SampleView) => void;
const openOne = (id: string, data: string) => views.openView(id as 'ExplainView', data as never);

/** Opens views and loads their packages. */
function open(...opened: readonly [id: string, data: string][]): void {
  for (const [id, data] of opened) openOne(id, data);
  advance(16, 1);
}
/** Names of the root's children, back to front. Masks have no name. */
const shown = () => viewRoot.children.map(({ name }) => name || '-').join(' ');

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  register('low', SampleView);
  register('high', HighView);
});
afterEach(() => {
  for (const view of views.viewList.values()) view.closeView();
  setErrorHandler((message) => console.error(message));
});

it('opens no view before all of them are registered', () => {
  open(['low', 'a']);
  expect(views.viewList.size).toBe(0);
  RegClassController.getInstance().regClassFun();
  openOne('low', 'a');
  expect(views.hasViewShow()).toBe(false);
  advance(16, 1);
  expect(views.hasViewShow()).toBe(true);
});

it('stacks views with their masks, and removes the root after the last one', () => {
  open(['low', 'a'], ['high', 'b']);
  expect([shown(), viewRoot.zOrder]).toEqual(['- a - b', 200]);
  views.closeView('high');
  // Older screens that are opened from now on must be above the root.
  expect([shown(), viewRoot.zOrder]).toEqual(['- a', 0]);
  views.closeView('low');
  views.closeView('low');
  expect([shown(), viewRoot.parent]).toEqual(['', null]);
  stage.addChild(new DisplayNode()).name = 'later';
  open(['low', 'c']);
  expect([shown(), viewRoot.zOrder, stage.children.at(-1)]).toEqual(['- c', 0, viewRoot]);
});

it('resets a view before it is opened again', () => {
  open(['low', 'a']);
  open(['low', 'b']);
  expect(shown()).toBe('- b');
  // The answer to a question opens the next one in the same view. Then the first one closes.
  openOne('low', 'c');
  views.closeView('low');
  advance(16, 1);
  expect(shown()).toBe('- c');
});

it('removes the mask of a view that fails', () => {
  const reported = vi.fn();
  setErrorHandler(reported);
  open(['low', 'a'], ['high', 'broken']);
  expect([shown(), reported.mock.calls[0]![0]]).toEqual(['- a', 'broken']);
});
