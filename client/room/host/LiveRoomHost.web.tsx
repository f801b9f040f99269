import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoomLook } from '../../components/look';
import { getMeetLocale, useMeetTranslations } from '../../core/language/ui-language';
import { setActiveRoom, useMeetStore } from '../../core/state/meet-store';
import { studio } from '../../core/theme';
import { ClosingCard } from '../stage/body/ClosingCard';

const RETRY_MS = 30_000;
const RETRY_IN_ROOM_MS = 2000;

/** The host that phones start with. Browsers fetch it, a third of all script, once the first page is drawn. */
export function LiveRoomHost() {
  const isInRoom = useMeetStore(({ activeRoom }) => activeRoom !== null);
  const [Host, setHost] = useState<ComponentType>();
  useEffect(() => {
    if (Host) return;
    const load = async () => {
      try {
        // With its ending: without it, the name means this file.
        const fetched = await import('./LiveRoomHost.tsx');
        setHost(() => fetched.LiveRoomHost);
      } catch {
        if (isInRoom) reloadOutdatedPage().catch(() => {});
      }
    };
    load();
    // While a request is under way, this only waits for the same one.
    const timer = setInterval(load, isInRoom ? RETRY_IN_ROOM_MS : RETRY_MS);
    return () => clearInterval(timer);
  }, [Host, isInRoom]);
  if (Host) return <Host />;
  return isInRoom && <RoomOnItsWay />;
}

/** A new release takes the scripts of the one before away. The home screen's fields outlive the reload. */
async function reloadOutdatedPage() {
  const ownScript = document.querySelector('body > script[src]')?.getAttribute('src') ?? '';
  const page = await fetch('/', { cache: 'no-cache' });
  if (page.ok && !(await page.text()).includes(ownScript)) location.reload();
}

function RoomOnItsWay() {
  const { t } = useMeetTranslations('room');
  const leave = () => setActiveRoom(null, getMeetLocale());
  return (
    <RoomLook>
      <View style={styles.layer}>
        <ClosingCard title={t('connecting')} actions={[{ label: t('leave'), onPress: leave }]} />
      </View>
    </RoomLook>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 50, backgroundColor: studio.canvas } });
