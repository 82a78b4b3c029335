/** Address of a small picture in the HUD of a tactics battle. */
export const hudPicture = (name: string): string => `image/NewUI_SBattle_PList.Dir/${name}.png`;
