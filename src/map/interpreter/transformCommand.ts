/** Short names in the texts of map documents, and the expressions that they stand for. */
export const SHORT_NAMES: readonly (readonly [name: string, accessor: string])[] = [
  ['$dataCircleMissionNPC', 'GameDataManager.getCircleMissionNPC()'],
  ['$gameVariables', 'GameDataManager.getGameVariables()'],
  ['$questions', 'GameDataManager.getQuestions()'],
  ['$gameMap', 'ObjectManager.getGame_Map()'],
];

const expandShortNames = (text: string) =>
  SHORT_NAMES.reduce((result, [name, accessor]) => result.replaceAll(name, accessor), text);

/** Replaces the short names. The command's own parameters are changed, so this is needed only once. */
export function transformCommand<T extends unknown[]>(parameters: T): T {
  parameters.forEach((parameter, index) => {
    if (typeof parameter === 'string' && parameter.includes('$')) parameters[index] = expandShortNames(parameter);
  });
  return parameters;
}
