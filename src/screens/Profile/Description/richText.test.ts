/*
 * Pins down which markup the sanitiser keeps, what it drops and where it puts line breaks, and how
 * the length of a text is counted. Results are compared as exact strings, so spelling matters too,
 * such as the space in a self-closed break.
 */
import { getTextCountExcludingHTML, sanitizeRichTextForWebUse } from './richText';

describe('sanitising', () => {
  // These are already spelled as the writer spells them. The parser decodes entities and
  // escapeText writes them again, the non-breaking space among them, while quotes, the pound sign
  // and the emoji stay plain.
  it.each([
    '<p>We <b>fit</b> <strong>and</strong> <i>mend</i> <em>taps</em><br /></p>',
    '<ol><li>One</li></ol><ul><li>Two</li></ul>',
    '<a href="https://a.example/?b=1&amp;c=2" target="_blank">site</a>',
    '<a href="mailto:a@b.example">write</a><a href="tel:+4420">call</a>',
    `<p>We're "A &amp; B" &lt;3&nbsp;£5 🔧</p>`,
  ])('leaves %s as it is', html => {
    expect(sanitizeRichTextForWebUse(html)).toBe(html);
  });

  // Input first, then the exact output. In the last row the inner div ends the line of a, and the
  // break is written only when b arrives; the same goes for b and c. The paragraph starts a line
  // by itself, so no break comes before d.
  it.each([
    ['<h1>a<span>b</span><u>c</u><s>d</s></h1>', 'abcd'],
    ['<P style="color:red" onclick="x()">a<BR></P>', '<p>a<br /></p>'],
    ['<a href="https://a.example" onmouseover="x()">a</a>', '<a href="https://a.example">a</a>'],
    ['<p href="https://a.example" target="_top">a</p>', '<p>a</p>'],
    ['<a href="javascript:x()">a</a>', '<a>a</a>'],
    ['<a href=" JaVa\tScRiPt:x()//https:">a</a>', '<a>a</a>'],
    ['<a href="&#106;avascript&colon;x()">a</a>', '<a>a</a>'],
    ['<a href="data:text/html,x">a</a><a href="//evil.example">b</a>', '<a>a</a><a>b</a>'],
    [`<a target='"><script>'>a</a>`, '<a target="&quot;&gt;&lt;script&gt;">a</a>'],
    ['a<script>x("</p>")</script><style>p{}</style>b', 'ab'],
    ['<scr<script>ipt>x()</script>', 'ipt&gt;x()'],
    ['<img src=x onerror=x()><svg onload=x()><script>x()</script></svg>a', 'a'],
    ['<textarea><img src=x onerror=x()></textarea>', '&lt;img src=x onerror=x()&gt;'],
    ['&lt;script&gt;x()', '&lt;script&gt;x()'],
    ['<!-- <script>x()</script> -->a<![CDATA[b]]>', 'a'],
    ['<ul><li><span>a<li>b</ul>', '<ul><li>a</li><li>b</li></ul>'],
    ['<b><i>open', '<b><i>open</i></b>'],
    ['a</b></ul><a href="https://cut', 'a'],
    // As the editor writes loose lines.
    [
      '<div>a</div><div><br></div><div><b>b</b><br></div> <div>c</div>',
      'a<br /><br /><b>b</b><br /> c',
    ],
    ['<ul><li><div>a</div><div>b</div></li></ul><div>c</div>', '<ul><li>a<br />b</li></ul>c'],
    ['<div>a<div>b</div>c</div><p>d</p><div>e</div>', 'a<br />b<br />c<p>d</p>e'],
  ])('makes %s safe', (hostile, safe) => {
    expect(sanitizeRichTextForWebUse(hostile)).toBe(safe);
    // A second run must change nothing, so a rule that adds a break on each pass fails here.
    expect(sanitizeRichTextForWebUse(safe)).toBe(safe);
  });
});

// Counts UTF-16 units of the decoded text: an entity is 1, the wrench 2, and the gap between
// paragraphs nothing.
it.each([
  ['<p><br></p>', 0],
  ['<p>ab</p><p>cd</p>', 4],
  ['<p>a b</p>', 3],
  ['&amp;&lt;&gt;&nbsp;', 4],
  ['🔧', 2],
])('%s counts %i characters', (html, count) => {
  expect(getTextCountExcludingHTML(html)).toBe(count);
});
