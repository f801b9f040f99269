/*
 * Shows a sheet in which the camera looks for a meeting's QR code. What the camera reads goes to
 * the scan object, which was given onScanned and whose observed value decides whether the notice
 * about an invalid code appears. Before that, the scanner settles the camera permission and shows
 * a spinner, the camera or a panel with a close button. The sheet stays drawn while it slides
 * away, but the camera goes as soon as visible turns false.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../../../components/Button';
import { Icon } from '../../../components/Icon';
import { IconButton } from '../../../components/IconButton';
import { RoomLook, useLook } from '../../../components/look';
import { Row } from '../../../components/Row';
import { SheetLayer } from '../../../components/SheetLayer';
import { Text } from '../../../components/Text';
import { usePresence } from '../../../components/use-presence';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { useObservable } from '../../../core/state/observable';
import { hit, radius, scrim, space, studio } from '../../../core/theme';
import { QrCamera, useCameraPermissions } from '../../../platform/QrCamera';
import { homeApp } from '../home-app';
import { createQrScan, type ScannedCode } from './qr-scan';

type QrJoinModalProps = {
  visible: boolean;
  onScanned: (code: ScannedCode) => void;
  onClose: () => void;
};

/** Reads a meeting's QR code with the camera. Dark like the live room it leads to. */
export function QrJoinModal({ visible, onScanned, onClose }: QrJoinModalProps) {
  // Bound to 'home', this t takes 'qrTitle' without its prefix. Scanner also needs 'common.close'
  // and so writes its keys in full.
  const { t } = useMeetTranslations('home');
  // isDrawn can outlast visible while the sheet leaves. Scanner lives as long as isDrawn holds, so
  // its permission question and failure flag start afresh only after the layer has been removed.
  const presence = usePresence(visible, 'slide');
  return (
    <>
      {/* Before the layer is drawn: on Android it takes over the status bar as it finds it. */}
      {visible && <StatusBar style="light" />}
      {presence.isDrawn && (
        <SheetLayer presence={presence} label={t('qrTitle')} onClose={onClose}>
          <Animated.View onAccessibilityEscape={onClose} style={[styles.sheet, presence.entrance]}>
            <RoomLook>
              <Scanner isOpen={visible} onScanned={onScanned} onClose={onClose} />
            </RoomLook>
          </Animated.View>
        </SheetLayer>
      )}
    </>
  );
}

type ScannerProps = Omit<QrJoinModalProps, 'visible'> & {
  /** False while the scanner slides away: the camera is off by then. */
  isOpen: boolean;
};

/**
 * A component of its own so that its hooks, useLook among them, run inside RoomLook and its state
 * is tied to the drawn layer.
 */
function Scanner({ isOpen, onScanned, onClose }: ScannerProps) {
  const { t } = useMeetTranslations();
  const look = useLook();
  const insets = useSafeAreaInsets();
  // Made once for each mount, so the scan keeps the onScanned of the first render. A different
  // callback passed later to the same mounted Scanner isn't picked up.
  const [scan] = useState(() => createQrScan(homeApp, onScanned));
  const isInvalid = useObservable(scan);
  // Returns reset as the cleanup instead of calling it: it runs when isOpen changes and on
  // unmount, not on the first opening. Written as a call, it would run at the start of each
  // opening instead.
  useEffect(() => scan.reset, [scan, isOpen]);
  const [permission, requestPermission] = useCameraPermissions();
  const [question, setQuestion] = useState<'open' | 'asked' | 'answered'>('open');
  // Null means that the permission isn't known yet. Nothing is asked then, nothing counts as
  // refused, and the spinner shows.
  const mayAsk = permission !== null && !permission.granted && permission.canAskAgain;

  useEffect(() => {
    // Once for each opening: whoever refuses is not asked again and again.
    if (!mayAsk || question !== 'open') return;
    // Set before the request, so that a further run of this effect finds 'asked' and returns
    // without a second request.
    setQuestion('asked');
    // Runs after a failed request too, so the spinner gives way to the panel if the permission is
    // still missing.
    requestPermission().finally(() => setQuestion('answered'));
  }, [mayAsk, question, requestPermission]);
  // Without canAskAgain this is true at once. Otherwise it waits for the answer: 'open' and
  // 'asked' leave it false and the spinner on, and 'answered' without a grant turns it true. A
  // permission granted later makes it false again.
  const isRefused = permission !== null && !permission.granted && (!mayAsk || question === 'answered');
  // Nothing here sets this back, so after a camera failure the panel stays until Scanner is
  // mounted anew.
  const [hasFailed, setHasFailed] = useState(false);
  const needsOtherWay = isRefused || hasFailed;

  // The three blocks in the body exclude one another: needsOtherWay wins, then a granted
  // permission shows the camera, and the spinner takes the rest. When isOpen turns false only
  // QrCamera is removed, so the veil and the frame still slide away with the sheet.
  return (
    <View style={[styles.screen, { paddingTop: insets.top + space.s2, paddingBottom: insets.bottom + space.s4 }]}>
      <Row gap={space.s3}>
        <Text type="headerName" role="heading" style={styles.title}>
          {t('home.qrTitle')}
        </Text>
        <IconButton icon="close" label={t('common.close')} size={hit.bar + space.s1} onPress={onClose} />
      </Row>
      <View style={styles.body}>
        {!permission?.granted && !needsOtherWay && (
          <ActivityIndicator aria-label={t('home.qrTitle')} size="large" color={look.accent} />
        )}
        {permission?.granted && !needsOtherWay && (
          <View style={styles.camera}>
            {isOpen && (
              <QrCamera
                onRead={scan.handleBarcodeScanned}
                onFailure={() => setHasFailed(true)}
                style={StyleSheet.absoluteFill}
              />
            )}
            <View style={[StyleSheet.absoluteFill, styles.veil]} />
            <Viewfinder />
            <View style={styles.underViewfinder}>
              <View style={styles.besideViewfinder} />
              {isInvalid && (
                <View style={[styles.notice, { backgroundColor: look.surface }]}>
                  <Text isNews type="listName" centred>
                    {t('home.qrInvalid')}
                  </Text>
                </View>
              )}
            </View>
          </View>
        )}
        {needsOtherWay && (
          <View style={[styles.refused, { backgroundColor: look.surface, borderColor: look.surfaceLine }]}>
            <Icon name="camera" size={24} color={look.mut} />
            <Text centred>{t('home.qrPermissionDenied')}</Text>
            <Button label={t('common.close')} onPress={onClose} style={styles.close} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Merely drawn: QrCamera isn't told of this frame, so changing its size doesn't change where codes
 * are read.
 */
const Viewfinder = () => (
  <View style={styles.viewfinder}>
    <View style={[styles.corner, styles.topLeft]} />
    <View style={[styles.corner, styles.topRight]} />
    <View style={[styles.corner, styles.bottomLeft]} />
    <View style={[styles.corner, styles.bottomRight]} />
  </View>
);

const CORNER_LINE = 4;

/**
 * The notice's place depends on the viewfinder's height. In a camera view 600 high, the centred
 * frame of 240 reaches from 180 to 420. The area for the notice starts at 50%, which is 300, and
 * the spacer's 120 leads down to 420, with space.s6 as the gap. A new height for the frame
 * therefore needs half of it in besideViewfinder.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  screen: { flex: 1, gap: space.s3, paddingHorizontal: space.s4, backgroundColor: studio.canvas },
  title: { flex: 1 },
  body: { flex: 1, justifyContent: 'center' },
  camera: { flex: 1, alignItems: 'center', borderRadius: radius.sheet, overflow: 'hidden' },
  veil: { backgroundColor: scrim(0.35) },
  viewfinder: { width: 240, height: 240, marginVertical: 'auto' },
  corner: { position: 'absolute', width: 32, height: 32, borderColor: studio.accentText },
  topLeft: { top: 0, left: 0, borderTopWidth: CORNER_LINE, borderLeftWidth: CORNER_LINE, borderTopLeftRadius: 10 },
  topRight: { top: 0, right: 0, borderTopWidth: CORNER_LINE, borderRightWidth: CORNER_LINE, borderTopRightRadius: 10 },
  bottomLeft: {
    bottom: 0,
    left: 0,
    borderBottomWidth: CORNER_LINE,
    borderLeftWidth: CORNER_LINE,
    borderBottomLeftRadius: 10,
  },
  bottomRight: {
    bottom: 0,
    right: 0,
    borderBottomWidth: CORNER_LINE,
    borderRightWidth: CORNER_LINE,
    borderBottomRightRadius: 10,
  },
  underViewfinder: { position: 'absolute', top: '50%', bottom: space.s2, left: space.s4, right: space.s4 },
  // Gives way in a low window, where the notice would otherwise lie below the edge.
  besideViewfinder: { height: 120 + space.s6, flexShrink: 1 },
  notice: { padding: space.s3, borderRadius: radius.tap },
  refused: {
    width: '100%',
    maxWidth: 400,
    alignSelf: 'center',
    alignItems: 'center',
    gap: space.s3,
    padding: space.s6,
    borderWidth: 1,
    borderRadius: radius.cardLarge,
  },
  close: { alignSelf: 'stretch', marginTop: space.s2 },
});
