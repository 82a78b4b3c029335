/** Opens and closes every page that a player can have on the map. */
import type { Page } from '../src/kit/listPages';

/** Sent to the page as a text, it uses nothing from outside. It fails when one of them doesn't come or doesn't go. */
export async function openEveryScreen(pages: Readonly<Record<string, Page>>, rounds: number): Promise<void> {
  const stage = window.stage!;
  const frame = () => new Promise(requestAnimationFrame);
  const failed = new Set<string>();
  async function until(isSo: () => boolean, complaint: string): Promise<void> {
    for (let frames = 0; !isSo() && frames < 100; frames++) await frame();
    if (!isSo()) failed.add(complaint);
    // What has come is drawn.
    await frame();
    await frame();
  }
  /** They come and go by themselves. */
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
