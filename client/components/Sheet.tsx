import type { ReactNode } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { columnWidth, grabber, hit, radius, scrim, space } from '../core/theme';
import { usePageHeight } from '../platform/use-page-height';
import { AboveKeyboard } from './AboveKeyboard';
import { takePress } from './double-press';
import { IconButton } from './IconButton';
import { useLook } from './look';
import { Row } from './Row';
import { SheetLayer } from './SheetLayer';
import { Text } from './Text';
import { usePresence } from './use-presence';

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

/** In points. On a low screen its share would leave nothing between the title and the footer. */
const LOWEST = 320;

/**
 * Everything that lies over a screen or the room. What it shows stays mounted while it goes, and is gone when closed:
 * state that should last belongs to the caller. A sheet that opens over another is drawn among its children; any other
 * waits until this one has gone.
 */
export function Sheet({
  visible,
  onClose,
  title,
  label = title,
  closeLabel,
  kind = 'bottom',
  height,
  minHeight = 0,
  modal = false,
  dim = 0.55,
  footer,
  toTheEdge = false,
  children,
}: SheetProps) {
  const look = useLook();
  const insets = useSafeAreaInsets();
  const screen = useWindowDimensions();
  const pageHeight = usePageHeight();
  const presence = usePresence(visible, kind === 'bottom' ? 'slide' : 'fade');
  const { isDrawn, progress, entrance } = presence;
  if (!isDrawn) return null;

  const topSpace = insets.top + space.s2;
  const maxHeight = Math.min(
    Math.max(pageHeight * (height ?? MAX_HEIGHT), LOWEST),
    // An iPhone's browser may move the page up behind the keyboard: a higher sheet's title would be out of sight.
    screen.height - topSpace,
  );
  const bottomInset = Math.max(insets.bottom, space.s4);

  const header = (title !== undefined || closeLabel !== undefined) && (
    <Row gap={space.s3} style={headers[kind]}>
      <Text type="headerName" role="heading" style={styles.title}>
        {title}
      </Text>
      {closeLabel !== undefined && (
        <IconButton
          icon="close"
          label={closeLabel}
          {...(look.isRoom && { size: hit.bar, iconSize: 24 })}
          onPress={onClose}
        />
      )}
    </Row>
  );

  return (
    <SheetLayer presence={presence} label={label} onClose={onClose}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: scrim(dim), opacity: progress }]} />
      <AboveKeyboard
        // The part of the sheet that keeps clear of the home indicator may lie behind the keyboard, but for some air.
        keyboardVerticalOffset={space.s4 - bottomInset}
        style={styles.fill}
      >
        {/* A view of its own: the one that avoids the keyboard overwrites its padding below. */}
        <View
          style={[
            styles.screen,
            { paddingTop: topSpace },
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
            onResponderRelease={(press) => {
              if (takePress(press)) onClose();
            }}
          />
          <Animated.View
            // The gesture with which VoiceOver goes back.
            onAccessibilityEscape={onClose}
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
                <View style={{ height: Math.min(minHeight, maxHeight) }} />
                <View style={styles.fill}>
                  <View style={styles.grabber} />
                  {header}
                  <View style={[styles.content, footer === undefined && !toTheEdge && { paddingBottom: bottomInset }]}>
                    {children}
                  </View>
                  {footer !== undefined && (
                    <View style={[styles.footer, { borderColor: look.line, paddingBottom: bottomInset }]}>
                      {footer}
                    </View>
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
        </View>
      </AboveKeyboard>
    </SheetLayer>
  );
}

const headers = StyleSheet.create({
  bottom: { paddingTop: space.s2, paddingBottom: space.s3, paddingHorizontal: space.s4 },
  dialog: { paddingBottom: space.s2 },
  card: { minHeight: hit.bar, paddingHorizontal: space.s3 },
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: { width: '100%', alignSelf: 'center', flexShrink: 1, overflow: 'hidden' },
  bottom: {
    flexDirection: 'row',
    maxWidth: columnWidth,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  dialog: { maxWidth: 400, borderRadius: radius.sheet, borderWidth: 1 },
  card: { maxWidth: columnWidth, borderRadius: radius.sheet, borderWidth: 1 },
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
