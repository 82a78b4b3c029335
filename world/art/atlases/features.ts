/** Pictures that belong to one feature each: server signs, activities, missions, shops and offers. */
import { basename } from 'node:path';
import { mix } from '../../../src/engine/theme/mix';
import { shopNames, shops } from '../../tables/features/shops';
import type { AtlasPicture } from '../atlas';
import { write } from '../canvas';
import { closeButton, sealButton, tab } from '../interface/controls';
import { inset, paint } from '../interface/shapes';
import { chests } from './chests';
import * as d from './draw';

const { gold, goldLight, jade, lacquer, paper, paperDeep, seal, inkSoft, paperLine } = d;

/** Signs in the list of servers: under repair, new, busy, opening soon. */
export const serverPictures = (): AtlasPicture[] => [
  d.tag('wei', '维', mix(paperLine, inkSoft, 0.6)),
  d.tag('xin', '新', jade),
  d.tag('bao', '爆', seal),
  d.tag('qi', '启', mix(gold, lacquer, 0.25)),
];

const paperPanel = (name: string) => d.panel(name, [200, 200], paper, 2);

export const sharedPanels = (): AtlasPicture[] => [
  paperPanel('BG_gq'),
  paperPanel('ZB_panel_01'),
  paperPanel('ZB_panel_01_gq'),
  d.states('Exchange_btn_close_gq', [72, 72], 2, (size, state) => closeButton(size, state ? 2 : 0)),
];

export const sharedBars = (): AtlasPicture[] => [
  d.shapes(
    'titlebg',
    [240, 126],
    inset([240, 126], 0, 4, { fill: lacquer }),
    inset([240, 126], 4, 3, { line: gold, width: 2 }),
  ),
];

export const activityPictures = (): AtlasPicture[] => [
  d.panel('Activity_bg02_gq', [200, 200], paperDeep, 1),
  d.states('Activity_btn_tab_gq', [180, 72], 2, (size, state) => tab(size, state ? 2 : 0)),
  d.shapes('Sign_now_bg', [132, 132], inset([132, 132], 4, 12, { line: gold, width: 8, alpha: 0.5 })),
  ...chests(),
];

const offer = (name: string, text: string): AtlasPicture => {
  const size: d.Size = [252, 84];
  return d.picture(name, [252, 168], (pen) => {
    [0, 2].forEach((state, index) => {
      pen.save();
      pen.translate(0, 84 * index);
      paint(pen, sealButton(size, state));
      pen.translate(126 - (40 * 1.02 * text.length + 24) / 2, 14);
      d.words('', text, 40).draw(pen);
      pen.restore();
    });
  });
};

export const offerPictures = (): AtlasPicture[] => [offer('payButton', '前往充值')];

/** Name of a shop, written on the bar above its page. */
const shopName = (name: string, text: string): AtlasPicture =>
  d.picture(name, [[...text].length * 70 + 8, 84], (pen) => write(pen, text, 4, 42, 68, goldLight, { align: 'left' }));

export const shopPictures = (): AtlasPicture[] =>
  shops.flatMap((shop) => (shop ? [shopName(basename(shop.titleImage, '.png'), shopNames[shop.id - 1]!)] : []));

/** The atlas of a screen that needs no picture but its name. */
export const titlePicture = (text: string) => (): AtlasPicture[] => [d.heading('title', text)];
