import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

const NEAR_END = 40;

/**
 * Keeps a reader at the end of something while it grows, until he scrolls away. He counts as being there once he has
 * scrolled to it, and with `fromStart` from the beginning.
 */
export function useStayAtEnd({ fromStart }: { fromStart: boolean }) {
  const ref = useRef<ScrollView>(null);
  const reader = useRef({ stays: fromStart, offset: 0, width: 0, height: 0 });

  function stay() {
    if (reader.current.stays) ref.current?.scrollToEnd({ animated: false });
  }

  // Only a move up is the reader's doing: the end also gets away from him whenever something comes. When he turns the
  // phone, browsers move it as well, to hold what stood at the top.
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const offset = contentOffset.y;
    const { width, height } = layoutMeasurement;
    const unseen = contentSize.height - height;
    const before = reader.current;
    const hasTurned = width !== before.width || height !== before.height;
    let { stays } = before;
    if (unseen < 2) stays = fromStart;
    else if (offset < before.offset) stays = (stays && hasTurned) || unseen - offset < 2;
    else stays ||= offset > before.offset && unseen - offset < NEAR_END;
    reader.current = { stays, offset, width, height };
  }

  return {
    scroller: { ref, onScroll, scrollEventThrottle: 16, onContentSizeChange: stay },
    stay,
    goToEnd() {
      reader.current.stays = true;
      stay();
    },
    leaveEnd() {
      if (reader.current.offset > 0) reader.current.stays = false;
    },
  };
}
