import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

/** Shows and sounds notifications that arrive while the app is open. The badge stays as it is. */
export function presentNotificationsInForeground() {
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldPlaySound: true,
      shouldShowBanner: true,
      shouldShowList: true,
      shouldSetBadge: false,
    }),
  });
}

const channelId = 'reminders';

/**
 * Whether notifications may be shown; asks the user when that is still open. Android's settings list them under the
 * given name.
 */
export async function allowNotifications(name: string): Promise<boolean> {
  if (Platform.OS === 'android') {
    // Android only asks once there is a channel.
    await Notifications.setNotificationChannelAsync(channelId, {
      name,
      importance: Notifications.AndroidImportance.HIGH,
    });
  }
  const permission = await Notifications.getPermissionsAsync();
  return permission.granted || (await Notifications.requestPermissionsAsync()).granted;
}

export interface PlannedNotification {
  /** By which it can be cancelled. One that is planned again under the same takes its place. */
  readonly id: string;
  readonly date: Date;
  /** Too late from then on. Phones, which wake up for a notification, don't ask. */
  readonly until: Date;
  readonly title: string;
  readonly body: string;
  readonly data: Readonly<Record<string, string>>;
}

export async function planNotification({ id, date, title, body, data }: PlannedNotification): Promise<void> {
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content: { title, body, data, sound: true },
    trigger: { type: Notifications.SchedulableTriggerInputTypes.DATE, date, channelId },
  });
}

export const cancelNotification = (id: string): Promise<void> => Notifications.cancelScheduledNotificationAsync(id);
