import type { KeyboardEvent } from 'react';

// Browsers leave it to the page what keys do on a switch, on radio buttons and on tabs.

const choicesAround = (element: Element) => {
  const group = element.closest('[role="radiogroup"], [role="tablist"]') ?? element;
  return [...group.querySelectorAll<HTMLElement>('[role="radio"], [role="tab"]')];
};

/** Makes the Tab key stop once in a group: where the focus is, else at what is chosen, else at the first. */
export function keepOneStop(element: Element): void {
  const choices = choicesAround(element);
  const stop =
    choices.find((choice) => choice === document.activeElement) ??
    choices.find((choice) => choice.matches('[aria-checked="true"], [aria-selected="true"]')) ??
    choices[0];
  for (const choice of choices) choice.tabIndex = choice === stop ? 0 : -1;
}

/** The space bar presses, the arrows, Home and End move within the group. */
export function answerKey(event: KeyboardEvent, isRtl: boolean): void {
  const { key, target } = event;
  // With another key they belong to the browser: Alt and an arrow lead back.
  if (!(target instanceof HTMLElement) || event.altKey || event.ctrlKey || event.metaKey) return;
  const choices = choicesAround(target);
  const place = choices.indexOf(target);
  const next = isRtl ? 'ArrowLeft' : 'ArrowRight';
  if (key === ' ') {
    if (!event.repeat) target.click();
  } else if (place < 0) {
    return;
  } else if (key === next || key === 'ArrowDown') {
    choices[(place + 1) % choices.length]?.focus();
  } else if (key.startsWith('Arrow')) {
    choices.at(place - 1)?.focus();
  } else if (key === 'Home' || key === 'End') {
    choices.at(key === 'Home' ? 0 : -1)?.focus();
  } else {
    return;
  }
  // Else the page would scroll as well.
  event.preventDefault();
}
