/** Between the two presses of a double tap, in milliseconds. */
const LONGEST_PAUSE = 350;
/** How far a finger may stray between the two presses, in pixels. */
const REACH = 24;
/** A press shorter than this, in milliseconds, is not made by a finger but by a tool, which means each tap. */
const INSTANT = 15;

const CONTROLS = 'a, button, input, select, textarea, label, summary, [contenteditable], [tabindex]';

/** Counts the saves that taps begin: one that the app sends by itself between two taps on "+" must not cost a tap. */
let savesBegun = 0;
const ofTaps = new WeakSet<object>();
let isTapAtWork = false;

/** Notes that a request saves: the button that sent it must not do so twice, unless the server has refused. */
export function noteSave(request: object): void {
  if (!isTapAtWork) return;
  ofTaps.add(request);
  savesBegun += 1;
}

export function noteRefusal(request: object): void {
  if (ofTaps.delete(request)) savesBegun -= 1;
}

interface Tap {
  x: number;
  y: number;
  /** When the finger came down, in milliseconds, however late the page hears of it. */
  time: number;
  lifted?: number;
  pointerType: string;
  control: Element | null;
  /** The button's text: after a re-render the same button may stand for another action. */
  name: string | null | undefined;
  savesBefore: number;
  /** Whether what the control opens was open. */
  expanded: string | null | undefined;
  /** The screen's place in the browser's history. */
  screen: number | undefined;
}

function controlAt({ target }: Event): Element | null {
  if (!(target instanceof Element)) return null;
  const control = target.closest(CONTROLS);
  if (control instanceof HTMLLabelElement) return control.control ?? control;
  // Outside all controls a tap may go anywhere, unless a dialog has come or gone.
  return control ?? target.closest('body > *');
}

const nameOf = (control: Element | null) =>
  control?.matches('a, button') ? control.ariaLabel || control.textContent : undefined;

const screenNow = () => window.history.state?.idx;

const tapOf = (press: PointerEvent): Tap => {
  const control = controlAt(press);
  return {
    x: press.clientX,
    y: press.clientY,
    time: press.timeStamp,
    pointerType: press.pointerType,
    control,
    name: nameOf(control),
    savesBefore: savesBegun,
    expanded: control?.ariaExpanded,
    screen: screenNow(),
  };
};

function isSecondOf(first: Tap, { x, y, time, pointerType }: Tap): boolean {
  if (time - first.time >= LONGEST_PAUSE || pointerType !== first.pointerType) return false;
  const distance = Math.hypot(x - first.x, y - first.y);
  const isByTool = (first.lifted ?? time) - first.time < INSTANT;
  // Taps of a tool are separate ones, unless it double-clicks with the mouse, which the browser counts.
  return isByTool ? pointerType === 'mouse' && distance < 1 : distance < REACH;
}

let latest: Tap | undefined;

/** Notes a press in the app's own frame: when the frame closes, a button of this page comes under the finger. */
export function notePressInFrame(press: PointerEvent, frame: Element): void {
  const { x, y } = frame.getBoundingClientRect();
  // The time of the press counts from when the frame was opened.
  const lead = (press.view?.performance.timeOrigin ?? performance.timeOrigin) - performance.timeOrigin;
  latest = { ...tapOf(press), x: x + press.clientX, y: y + press.clientY, time: press.timeStamp + lead };
}

const isElsewhere = ({ control, name }: Tap, event: Event) => controlAt(event) !== control || nameOf(control) !== name;

const hasDoneIt = ({ control, savesBefore, expanded, screen }: Tap) =>
  savesBefore !== savesBegun ||
  screen !== screenNow() ||
  control?.ariaExpanded !== expanded ||
  control?.matches('a[href]');

/**
 * Lets a double tap do one thing: its second half reaches no other control than the first did, and repeats nothing that
 * saves, leaves or opens. Quick taps on one "+" all count.
 */
export function tameDoubleTaps(): void {
  /** The first half of a double tap, when the latest tap may be the second. */
  let first: Tap | undefined;

  /** Whether a click may end a double tap. Clicks of a mouse are counted, those of a finger not in all browsers. */
  const isDouble = ({ detail }: MouseEvent) => (latest?.pointerType === 'mouse' ? detail > 1 : detail > 0);

  // Stops the press itself, because a calendar or a planogram acts on it, before any click.
  const onPointerDown = (press: PointerEvent) => {
    if (!press.isPrimary) return;
    const tap = tapOf(press);
    first = latest && isSecondOf(latest, tap) ? latest : undefined;
    latest = tap;
    if (first && isElsewhere(first, press)) press.stopImmediatePropagation();
  };
  const onPointerUp = ({ isPrimary, timeStamp }: PointerEvent) => {
    if (isPrimary && latest) latest.lifted = timeStamp;
  };
  const onMouseDown = (press: MouseEvent) => {
    if (!first || !isDouble(press) || !isElsewhere(first, press)) return;
    // Without this a field would take the focus, and a select would open.
    press.preventDefault();
    press.stopImmediatePropagation();
  };
  const onClick = (click: MouseEvent) => {
    if (!first || !isDouble(click) || !(isElsewhere(first, click) || hasDoneIt(first))) {
      isTapAtWork = true;
      setTimeout(() => {
        isTapAtWork = false;
      });
      return;
    }
    click.preventDefault();
    click.stopImmediatePropagation();
    // A third tap is measured by the first one too.
    latest = { ...first, time: latest?.time ?? first.time, lifted: latest?.lifted };
  };
  window.addEventListener('pointerdown', onPointerDown, true);
  window.addEventListener('pointerup', onPointerUp, true);
  window.addEventListener('mousedown', onMouseDown, true);
  window.addEventListener('click', onClick, true);
}
