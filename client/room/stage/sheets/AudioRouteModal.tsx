/*
 * Draws a card with one radio row for each sound output and marks the selected one. It keeps no
 * state: a press reports the route to the caller and closes the card, and the mark moves when the
 * caller passes a new `routeState`.
 */
import { View } from 'react-native';
import { ChoiceRow } from '../../../components/ChoiceRow';
import { Sheet } from '../../../components/Sheet';
import type { ShortKey } from '../../../core/language/translate';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { space } from '../../../core/theme';
import type { AudioRouteState } from '../../audio/route-controller';

type AudioRouteModalProps = {
  visible: boolean;
  routeState: Pick<AudioRouteState, 'available' | 'selected'>;
  onSelectRoute: (route: string) => void;
  onClose: () => void;
};

/**
 * Serves twice: as titles for the routes, and through its keys, in this order, as the list shown
 * while `available` is empty. A route without an entry here still gets a row, titled
 * `routeUnknown`.
 */
const names: Readonly<Record<string, ShortKey<'room'>>> = {
  speaker: 'routeSpeaker',
  earpiece: 'routeEarpiece',
  bluetooth: 'routeBluetooth',
  headset: 'routeHeadset',
};

/** Where the room's sound comes out. */
export function AudioRouteModal({ visible, routeState, onSelectRoute, onClose }: AudioRouteModalProps) {
  const { t } = useMeetTranslations('room');
  const { available, selected } = routeState;
  // Until the phone has told its outputs, the usual ones stand here.
  const routes = available.length > 0 ? available : Object.keys(names);
  return (
    <Sheet kind="card" visible={visible} title={t('audioRouteTitle')} dim={0.6} onClose={onClose}>
      <View role="radiogroup" aria-label={t('audioRouteTitle')} style={{ gap: space.s1 }}>
        {routes.map((route) => (
          <ChoiceRow
            key={route}
            title={t(names[route] ?? 'routeUnknown')}
            chosen={route === selected}
            onPress={() => {
              // The choice is reported before the card closes, and closing doesn't wait for the
              // route to change.
              onSelectRoute(route);
              onClose();
            }}
          />
        ))}
      </View>
    </Sheet>
  );
}
