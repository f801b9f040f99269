import { createPermissionHook } from 'expo';
import { Camera, CameraView, PermissionStatus } from 'expo-camera';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { prepareQrDecoder } from './qr-decoder';

const notAskedYet = {
  status: PermissionStatus.UNDETERMINED,
  granted: false,
  canAskAgain: true,
  expires: 'never',
} as const;

export const useCameraPermissions = createPermissionHook({
  // expo-camera 57.0: its own hook would wait for ever in Safari 15, which can't tell.
  getMethod: () => Camera.getCameraPermissionsAsync().catch(() => notAskedYet),
  requestMethod: Camera.requestCameraPermissionsAsync,
});

const onlyQrCodes = { barcodeTypes: ['qr' as const] };

type QrCameraProps = {
  /** Called for every picture in which a code is found. expo-camera 57.0: in browsers it keeps the first function. */
  onRead: (text: string) => void;
  /** The camera can't be started, or what finds the codes can't be loaded. */
  onFailure: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The back camera's picture, searched for QR codes. */
export function QrCamera({ onRead, onFailure, style }: QrCameraProps) {
  useEffect(() => {
    prepareQrDecoder().catch(onFailure);
  }, []);
  return (
    <CameraView
      facing="back"
      barcodeScannerSettings={onlyQrCodes}
      onMountError={onFailure}
      onBarcodeScanned={({ data }) => onRead(data)}
      style={style}
    />
  );
}
