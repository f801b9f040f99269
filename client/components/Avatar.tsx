/*
 * Draws initials in a circle of fixed size, with an accent ring while the participant speaks.
 * Because the letters can't grow with the phone's text setting, they always fit the circle they
 * were measured for.
 */
import { StyleSheet, View } from 'react-native';
import { onMediaA, radius, studio, typo } from '../core/theme';
import { Text } from './Text';

type AvatarProps = { initials: string; size?: number; speaking?: boolean };

/** A participant's initials where there is no picture. The name stands beside it, so screen readers skip it. */
export function Avatar({ initials, size = 40, speaking = false }: AvatarProps) {
  // A size of 100 gives letters of 28. The default 40 would give 11, and the action type's own
  // size is the lower limit.
  const fontSize = Math.max(typo.action.fontSize, Math.round(size * 0.28));
  return (
    <View
      aria-hidden
      style={[
        styles.circle,
        { width: size, height: size, borderWidth: speaking ? 2 : 0, borderColor: studio.accentText },
      ]}
    >
      <Text type="action" centred allowFontScaling={false} style={{ fontSize, lineHeight: fontSize * 1.3 }}>
        {initials}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.avatar,
    backgroundColor: onMediaA(0.12),
  },
});
