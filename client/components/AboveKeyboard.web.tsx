import { useEffect, useRef, useState } from 'react';
import { type KeyboardAvoidingViewProps, View } from 'react-native';

/** A view whose padding below keeps its content clear of the keyboard, for which a browser doesn't shrink the page. */
export function AboveKeyboard({ keyboardVerticalOffset = 0, style, ...props }: KeyboardAvoidingViewProps) {
  const view = useRef<View>(null);
  const [covered, setCovered] = useState(0);
  useEffect(() => {
    const viewport = window.visualViewport;
    if (!viewport) return;
    const measure = () =>
      view.current?.measureInWindow((_left, top, _width, height) => {
        // Who zooms in sees less of the page too, but by the scale.
        const visibleTo = viewport.offsetTop + viewport.height * viewport.scale;
        setCovered(Math.round(top + height - visibleTo));
      });
    measure();
    for (const event of ['resize', 'scroll']) viewport.addEventListener(event, measure);
    return () => {
      for (const event of ['resize', 'scroll']) viewport.removeEventListener(event, measure);
    };
  }, []);
  return (
    <View {...props} ref={view} style={[style, { paddingBottom: Math.max(0, covered + keyboardVerticalOffset) }]} />
  );
}
