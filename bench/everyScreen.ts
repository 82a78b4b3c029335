/** Opens and closes every page that a player can open on the map. */
import type { Page } from '../src/kit/listPages';

/**
 * Runs inside the page. It is sent there as a text, so it can't use imports. It throws when a page doesn't open or
 * close.
 */
export async function openEveryScreen(pages: Readonly<Record<string, Page>>, rounds: number): Promise<void> {
  const stage = window.stage!;
  const frame = () => new Promise(requestAnimationFrame);
  const failed = new Set<string>();
  async function until(isSo: () => boolean, complaint: string): Promise<void> {
    for (let frames = 0; !isSo() && frames < 100; frames++) await frame();
    if (!isSo()) failed.add(complaint);
    // Gives the page time to be drawn.
    await frame();
    await frame();
  }
  /** The game shows and hides these by itself. */
  const others = /^(TipsLayer|WaittingLayer|MenuTop|PlayerInfoLayer|MainMenuLayer)$/;
  const screens = () => stage.children.filter((child) => child.visible && !others.test(child.constructor.name));
  for (let round = 0; round < rounds; round++) {
    for (const [name, page] of Object.entries(pages)) {
      const before = new Set(screens());
      const isOpen = () => page.isOpen?.() ?? screens().some((screen) => !before.has(screen));
      page.open();
      await until(isOpen, `${name} never opened`);
      page.close();
      await until(() => !isOpen(), `${name} never closed`);
    }
  }
  if (failed.size) throw new Error([...failed].join('\n'));
}
