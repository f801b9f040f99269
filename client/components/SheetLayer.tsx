import type { ReactNode } from 'react';
import { Modal, Platform } from 'react-native';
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
  useBackKey(presence.isOpen, onClose);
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
        // Under another sheet a browser's loses its role and would still claim to be the only thing on the page.
        {...(Platform.OS === 'web' && { inert: presence.isCovered })}
      >
        {children}
      </Modal>
    </InSheet>
  );
}
