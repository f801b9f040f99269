import { CameraView, useCameraPermissions } from 'expo-camera';
import type { StyleProp, ViewStyle } from 'react-native';

export { useCameraPermissions };

const onlyQrCodes = { barcodeTypes: ['qr' as const] };

type QrCameraProps = {
  /** Called for every picture in which a code is found. Browsers keep the first function they are given. */
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** The back camera's picture, searched for QR codes. */
export const QrCamera = ({ onRead, style }: QrCameraProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={onlyQrCodes}
    onBarcodeScanned={({ data }) => onRead(data)}
    style={style}
  />
);
