/** Short names that texts in map documents use, with the calls for which they stand. */
export const SHORT_NAMES: readonly (readonly [name: string, accessor: string])[] = [
  ['$dataCircleMissionNPC', 'GameDataManager.getCircleMissionNPC()'],
  ['$gameVariables', 'GameDataManager.getGameVariables()'],
  ['$questions', 'GameDataManager.getQuestions()'],
  ['$gameMap', 'ObjectManager.getGame_Map()'],
];

const rewritten = (text: string) =>
  SHORT_NAMES.reduce((before, [name, accessor]) => before.replaceAll(name, accessor), text);

/** Writes the short names out. This changes the command's own list, so that the work is done once. */
export function transformCommand<T extends unknown[]>(parameters: T): T {
  parameters.forEach((parameter, index) => {
    if (typeof parameter === 'string' && parameter.includes('$')) parameters[index] = rewritten(parameter);
  });
  return parameters;
}
