/*
 * Builds a modal HTML dialog around a date field and resolves with the chosen day, or with
 * undefined if it closes in another way. Opening day and bounds enter the field as `yyyy-MM-dd`
 * strings, and the answer is read back from such a string. Each call makes its own elements and
 * removes them on closing. OK, Cancel and the abort signal all end in `onclose`, which settles the
 * promise.
 */
import { shieldDialog } from '@bwk/kit/overlay';
import { palette } from '@bwk/style';
import { clamp } from 'date-fns/clamp';
import { format } from 'date-fns/format';
import { max } from 'date-fns/max';
import { set } from 'date-fns/set';
import type { DateQuestion } from './pickDate';

const INPUT_FORMAT = 'yyyy-MM-dd';
/** The field itself takes years of one to six digits, such as "27". */
const FIRST_DAY = new Date(1970, 0, 1);
const LAST_DAY = '9999-12-31';
const { tokenColorBlack, tokenColorLightGrey, tokenColorPrimaryBlue } = palette.tessal;

const css = {
  dialog: `margin: auto; padding: 24px; border: 0; border-radius: 8px; width: min(312px, 100vw - 48px); box-sizing: border-box; box-shadow: 0 8px 40px rgba(0, 17, 44, 0.24); font: 16px openSans_regular, sans-serif; color: ${tokenColorBlack}`,
  title: 'font: 20px openSans_semi-bold, sans-serif',
  input: `display: block; box-sizing: border-box; width: 100%; margin: 16px 0 8px; padding: 12px; border: 1px solid ${tokenColorLightGrey}; border-radius: 4px; font: inherit; color: inherit`,
  words: 'display: block; min-height: 24px; margin-bottom: 16px',
  buttons: 'display: flex; justify-content: flex-end; gap: 8px',
  button: `padding: 12px 16px; border: 0; border-radius: 4px; background: none; font: 16px openSans_semi-bold, sans-serif; color: ${tokenColorPrimaryBlue}; cursor: pointer`,
};

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  style: string,
  properties: Record<string, string | boolean>,
  ...children: Node[]
) {
  const node = document.createElement(tag);
  // These are DOM properties, not attributes, hence names such as `formNoValidate` and
  // `textContent`.
  Object.assign(node, properties);
  node.style.cssText = style;
  node.append(...children);
  return node;
}

/** Like the dialog of a phone, this keeps the time of day. */
function atDay(time: Date, day: string) {
  // Months count from 0 in `set`: "2024-03-05" gives year 2024, month 2 and date 5, which is 5
  // March.
  const [year, month, date] = day.split('-').map(Number) as [number, number, number];
  return set(time, { year, month: month - 1, date });
}

/** Browsers have no date dialog of their own, only a date field: this puts one in a dialog. */
export function pickDate(
  { start, minimumDate, maximumDate, testID }: DateQuestion,
  signal: AbortSignal,
) {
  const earliest = minimumDate ?? FIRST_DAY;
  // The answer takes its time of day from here. If `start` lies before the minimum, that is the
  // time of the minimum.
  const opening = maximumDate
    ? clamp(start, { start: earliest, end: maximumDate })
    : max([start, earliest]);

  const input = element('input', css.input, {
    type: 'date',
    required: true,
    ariaLabel: 'Date',
    value: format(opening, INPUT_FORMAT),
    min: format(earliest, INPUT_FORMAT),
    max: maximumDate ? format(maximumDate, INPUT_FORMAT) : LAST_DAY,
  });
  if (testID) input.dataset.testid = testID;
  // The field follows the browser's language: 05/06 is May to an American one.
  const inWords = () =>
    input.value ? format(atDay(opening, input.value), 'EEEE, d MMMM yyyy') : '';
  const words = element('output', css.words, { textContent: inWords() });
  input.oninput = () => {
    words.textContent = inWords();
  };

  // A form with the method `dialog` closes the dialog when submitted and hands it the value of the
  // pressed button. The browser holds OK back while the field is empty or out of bounds;
  // `formNoValidate` lets Cancel through regardless.
  const dialog = element(
    'dialog',
    css.dialog,
    { ariaLabel: 'Choose a date' },
    element(
      'form',
      '',
      { method: 'dialog' },
      element('div', css.title, { textContent: 'Choose a date' }),
      input,
      words,
      element(
        'div',
        css.buttons,
        {},
        element('button', css.button, { textContent: 'Cancel', formNoValidate: true }),
        element('button', css.button, { textContent: 'OK', value: 'ok' }),
      ),
    ),
  );

  return new Promise<Date | undefined>(resolve => {
    // Cancel has no value and `close()` passes none, so `returnValue` is "ok" after the OK button
    // alone.
    dialog.onclose = () => {
      dialog.remove();
      resolve(dialog.returnValue === 'ok' ? atDay(opening, input.value) : undefined);
    };
    signal.addEventListener('abort', () => dialog.close());
    // It has to be in the document first: `showModal` throws for a detached dialog.
    document.body.append(dialog);
    dialog.showModal();
    shieldDialog(dialog);
  });
}
