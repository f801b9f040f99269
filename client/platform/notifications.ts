import * as Notifications from 'expo-notifications';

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
