import * as Haptics from 'expo-haptics';

// Many devices can't vibrate; what happened is always to be seen as well.
const ignoreFailure = () => {};

export const feelTap = (): void => void Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light).catch(ignoreFailure);

export const feelSuccess = (): void =>
  void Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success).catch(ignoreFailure);

export const feelError = (): void =>
  void Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error).catch(ignoreFailure);
