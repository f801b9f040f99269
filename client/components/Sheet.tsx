import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Modal,
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { grabber, hit, motion, radius, scrim, space } from '../core/theme';
import { IconButton } from './IconButton';
import { useLook } from './look';
import { Row } from './Row';
import { Text } from './Text';
import { useReducedMotion } from './use-reduced-motion';

export type SheetProps = {
  visible: boolean;
  /** Called by the close button, the system's back, Escape and, unless `modal`, a press outside. */
  onClose: () => void;
  title?: string;
  /** For screen readers, where no title stands at the top. */
  label?: string;
  /** Name of the close button in the title row, which is left out without it. */
  closeLabel?: string;
  /** "bottom" rises from the lower edge, "dialog" stands in the middle, "card" floats above the lower edge. */
  kind?: 'bottom' | 'dialog' | 'card';
  /** Share of the screen's height that a bottom sheet always takes; otherwise it grows with its content up to 0.82. */
  height?: number;
  /** Points below which a bottom sheet doesn't shrink, as far as the screen allows. */
  minHeight?: number;
  /** A press outside does nothing. */
  modal?: boolean;
  /** Opacity of the veil behind the sheet. */
  dim?: number;
  /** Stands under a line at the end of a bottom sheet, edge to edge; null leaves just the line. */
  footer?: ReactNode;
  /** The content of a bottom sheet reaches the screen's edge and keeps clear of the home indicator by itself. */
  toTheEdge?: boolean;
  children: ReactNode;
};

const MAX_HEIGHT = 0.82;

/**
 * Everything that lies over a screen or the room. What it shows stays mounted while it goes, and is gone when closed:
 * state that should last belongs to the caller. An iPhone shows only one of two sheets that stand side by side in the
 * tree, so a sheet that opens over another is drawn among its children.
 */
export function Sheet({
  visible,
  onClose,
  title,
  label = title,
  closeLabel,
  kind = 'bottom',
  height,
  minHeight,
  modal = false,
  dim = 0.55,
  footer,
  toTheEdge = false,
  children,
}: SheetProps) {
  const look = useLook();
  const insets = useSafeAreaInsets();
  const screen = useWindowDimensions();
  const reducedMotion = useReducedMotion();
  const { isDrawn, progress } = usePresence(visible);
  if (!isDrawn) return null;

  const slides = kind === 'bottom' && !reducedMotion;
  const entrance = slides
    ? { transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [screen.height, 0] }) }] }
    : { opacity: progress };
  const maxHeight = screen.height * (height ?? MAX_HEIGHT);
  const bottomInset = Math.max(insets.bottom, space.s4);

  const header = (title !== undefined || closeLabel !== undefined) && (
    <Row gap={space.s3} style={headers[kind]}>
      <Text type="headerName" role="heading" style={styles.title}>
        {title}
      </Text>
      {closeLabel !== undefined && (
        <IconButton icon="close" label={closeLabel} size={look.isRoom ? hit.bar : undefined} onPress={onClose} />
      )}
    </Row>
  );

  return (
    <Modal
      transparent
      visible
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
      aria-label={label}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: scrim(dim), opacity: progress }]} />
      <KeyboardAvoidingView
        behavior="padding"
        // The part of the sheet that keeps clear of the home indicator may lie behind the keyboard.
        keyboardVerticalOffset={kind === 'dialog' ? 0 : -insets.bottom}
        style={[
          styles.screen,
          { paddingTop: insets.top + space.s2 },
          kind === 'dialog' && {
            justifyContent: 'center',
            paddingHorizontal: space.s6,
            paddingBottom: insets.bottom + space.s2,
          },
          kind === 'card' && {
            paddingHorizontal: space.s3,
            paddingBottom: Math.max(insets.bottom, space.s2) + space.s2,
          },
        ]}
      >
        <View
          aria-hidden
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => !modal}
          onResponderRelease={onClose}
        />
        <Animated.View
          style={[
            styles.sheet,
            { backgroundColor: look.surface, borderColor: look.surfaceLine },
            kind === 'bottom' && styles.bottom,
            kind === 'bottom' && {
              maxHeight,
              height: height && maxHeight,
            },
            kind === 'dialog' && styles.dialog,
            kind === 'card' && styles.card,
            entrance,
          ]}
        >
          {kind === 'bottom' ? (
            <>
              {/* Holds the sheet up beside its content. As a least height it would push the title out over a keyboard. */}
              <View style={{ height: minHeight }} />
              <View style={styles.column}>
                <View style={styles.grabber} />
                {header}
                <View style={[styles.content, footer === undefined && !toTheEdge && { paddingBottom: bottomInset }]}>
                  {children}
                </View>
                {footer !== undefined && (
                  <View style={[styles.footer, { borderColor: look.line, paddingBottom: bottomInset }]}>{footer}</View>
                )}
              </View>
            </>
          ) : (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              contentContainerStyle={kind === 'dialog' ? styles.dialogContent : styles.cardContent}
            >
              {header}
              {children}
            </ScrollView>
          )}
        </Animated.View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const headers = StyleSheet.create({
  bottom: { paddingTop: space.s2, paddingBottom: space.s3, paddingHorizontal: space.s4 },
  dialog: { paddingBottom: space.s2 },
  card: { minHeight: hit.bar, paddingHorizontal: space.s3 },
});

/** Keeps the sheet drawn until it has gone from sight. */
function usePresence(visible: boolean) {
  const [isDrawn, setIsDrawn] = useState(visible);
  const [progress] = useState(() => new Animated.Value(0));
  if (visible && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: visible ? motion.base : motion.quick,
      easing: visible ? motion.enter : motion.exit,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !visible) setIsDrawn(false);
    });
    return () => animation.stop();
  }, [visible, progress]);

  return { isDrawn, progress };
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: { width: '100%', alignSelf: 'center', flexShrink: 1, overflow: 'hidden' },
  bottom: {
    flexDirection: 'row',
    maxWidth: 560,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  column: { flex: 1 },
  dialog: { maxWidth: 400, borderRadius: radius.sheet, borderWidth: 1 },
  card: { maxWidth: 560, borderRadius: radius.sheet, borderWidth: 1 },
  dialogContent: { padding: space.s5 - 1 },
  cardContent: { padding: space.s3 - 1 },
  grabber: {
    width: 40,
    height: 4,
    marginTop: space.s2,
    borderRadius: 2,
    alignSelf: 'center',
    backgroundColor: grabber,
  },
  title: { flex: 1 },
  content: { flexGrow: 1, flexShrink: 1, paddingHorizontal: space.s4 },
  footer: { borderTopWidth: 1 },
});
