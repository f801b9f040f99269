import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { bundleQrDecoder } from './qr-decoder';

export { useCameraPermissions };

const onlyQrCodes = { barcodeTypes: ['qr' as const] };

type QrCameraProps = {
  /** Called for every picture in which a code is found. Browsers keep the first function they are given. */
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** The back camera's picture, searched for QR codes. */
export function QrCamera({ onRead, style }: QrCameraProps) {
  useEffect(() => void bundleQrDecoder(), []);
  return (
    <CameraView
      facing="back"
      barcodeScannerSettings={onlyQrCodes}
      onBarcodeScanned={({ data }) => onRead(data)}
      style={style}
    />
  );
}
