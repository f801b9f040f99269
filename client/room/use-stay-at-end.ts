import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

const NEAR_END = 40;

/**
 * Keeps whoever reads the end of something there while it grows, unless he scrolls away. `fromStart` says whether he
 * also does who never had to scroll.
 */
export function useStayAtEnd({ fromStart }: { fromStart: boolean }) {
  const ref = useRef<ScrollView>(null);
  const reader = useRef({ stays: fromStart, offset: 0 });

  function stay() {
    if (reader.current.stays) ref.current?.scrollToEnd({ animated: false });
  }

  // Only a move up is the reader's doing: the end also gets away from him whenever something comes.
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const offset = contentOffset.y;
    const unseen = contentSize.height - layoutMeasurement.height;
    const { stays, offset: before } = reader.current;
    if (unseen < 2) reader.current = { offset, stays: fromStart };
    else if (offset < before) reader.current = { offset, stays: unseen - offset < 2 };
    else reader.current = { offset, stays: stays || (offset > before && unseen - offset < NEAR_END) };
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
