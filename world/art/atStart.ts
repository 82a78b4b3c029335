/** Tells which files are loaded before the start screen. Atlases of battles are loaded by the battles. */
const AT_START =
  /^(font\/(?!GameText-)|theme\/)|^res\/atlas\/image\/(?!NewUI_SBattle|UI_Selection|UI_BattleSceneAnim)|StartLayer|^GlobalRes\/res\/LOGO/;

export const loadedAtStart = (address: string): boolean => AT_START.test(address);
