import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** How high parts of a layout turn out. `measure` gives a part's `onLayout`. */
export function useHeights<Part extends string>(unmeasured: Readonly<Record<Part, number>>) {
  const [heights, setHeights] = useState(unmeasured);
  const measure = (part: Part) => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((known) => (known[part] === height ? known : { ...known, [part]: height }));
  };
  return { heights, measure };
}
