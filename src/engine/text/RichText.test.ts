import { describe, expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { finishLoading, serveFiles } from '../testing';
import { parseMarkup } from './markup';
import { RichText } from './RichText';
import type { TextStyle } from './textLayout';

const base: TextStyle = { face: 'KaiTi', size: 20, bold: false, color: '#000', stroke: 0, strokeColor: '' };

/** Paragraphs as short texts: each piece with the properties that differ from the field's own style. */
function read(markup: string): string[] {
  return parseMarkup(markup, base).map((pieces) =>
    pieces
      .map((piece) => {
        if ('src' in piece) return `[${piece.src} ${piece.width}x${piece.height}]`;
        const { color, face, size } = piece.style;
        const ownStyle = [color !== base.color && color, face !== base.face && face, size !== base.size && size];
        const looks = ownStyle.filter(Boolean).join();
        return looks ? `${looks}(${piece.text})` : piece.text;
      })
      .join('|'),
  );
}

describe('markup', () => {
  it.each([
    ["<font color ='#aa1d1d'>a<b>c</font>", ['#aa1d1d(a<b>c)']],
    [
      `a<FONT Color="red" size=30>b<span style="font-family:'LiSu'; color: blue">c</span>d</font>e`,
      ['a|red,30(b)|blue,LiSu,30(c)|red,30(d)|e'],
    ],
    ["<font color='#1'>{1}<img src = 'ui://a/b'   width='50' height='40' /></font>x", ['#1({1})|[ui://a/b 50x40]|x']],
    ['a<br>b<br/>\nc\r\nd', ['a', 'b', '', 'c', 'd']],
    ['a<p>b</p>c<p>d</p><p>e</p>', ['a', 'b', 'c', 'd', 'e']],
    ['&lt;br&gt;&nbsp;&amp;lt;&quot; &copy; </font>1 < 2 > 0', ['<br>\u00a0&lt;" &copy; |1 < 2 > 0']],
    ["<font color='red'>open", ['red(open)']],
    ['<script>alert(1)</script><fonts>', ['<script>alert(1)</script><fonts>']],
    ['', ['']],
  ])('%s', (markup, paragraphs) => {
    expect(read(markup)).toEqual(paragraphs);
  });
});

describe('RichText', () => {
  it('has its size at once, including pictures with a size', () => {
    const text = new RichText({
      fontSize: 40,
      text: "恭喜<font size='20'>AB</font><img src='a.png' width='50' height='60'/>",
    });
    expect([text.textWidth, text.textHeight]).toEqual([150, 60]);
  });

  it('gets smaller letters where they have to fit beside a picture', () => {
    const text = new RichText({ fontSize: 40, fit: 100, text: "ABCD<img src='a.png' width='50' height='50'/>" });
    expect(text.textWidth).toBe(100);
  });

  it('makes space for a picture without a size when it has loaded', async () => {
    serveFiles({ 'b.png': { width: 30, height: 10 } });
    const text = new RichText({ text: "ab<img src='b.png'/>" });
    new DisplayNode().addChild(text);
    expect(text.width).toBe(20);
    await finishLoading();
    expect(text.width).toBe(50);
    expect(text.graphics.commands).toMatchObject([{ kind: 'image', x: 20, width: 30, height: 10 }]);
    text.text = 'ab';
    expect(text.graphics.commands).toEqual([]);
  });

  it('shows runs until a text is set', () => {
    const text = new RichText({ fontSize: 20 });
    text.setRuns([
      [
        { text: '<b>', size: 40 },
        { text: 'x', color: 'red' },
      ],
      [{ text: 'y' }],
    ]);
    expect([text.textWidth, text.textHeight]).toEqual([70, 72]);
    text.text = '<b>x\ny';
    expect(text.textWidth).toBe(40);
  });
});
