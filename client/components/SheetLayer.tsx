import { type ReactNode, useEffect } from 'react';
import { Modal, Platform } from 'react-native';
import { coverPage, sheetLayerProps } from '../platform/screen-reader';
import { keepFocus } from './double-press';
import { useBackKey } from './use-back-key';
import { InSheet, type Presence } from './use-presence';

type SheetLayerProps = {
  presence: Presence;
  /** For screen readers. */
  label?: string;
  /** Called by the system's way back. */
  onClose: () => void;
  children: ReactNode;
};

/** The layer over the whole screen in which a sheet is drawn, for as long as it is present. */
export function SheetLayer({ presence, label, onClose, children }: SheetLayerProps) {
  const { isOpen, isCovered } = presence;
  useBackKey(isOpen, onClose);
  // Only until it leaves: what opened it then takes the focus back.
  useEffect(() => (isOpen ? coverPage() : undefined), [isOpen]);
  return (
    <InSheet value={presence.asOuter}>
      <Modal
        transparent
        visible
        animationType="none"
        statusBarTranslucent
        navigationBarTranslucent
        // Wherever the app turns, as it does on tablets. Otherwise a sheet would force the screen upright.
        supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
        onRequestClose={onClose}
        aria-label={label}
        // What opened it may have been double-clicked, and the second half meets the sheet.
        {...(Platform.OS === 'web' && { onMouseDown: keepFocus })}
        {...sheetLayerProps(isCovered)}
      >
        {children}
      </Modal>
    </InSheet>
  );
}
