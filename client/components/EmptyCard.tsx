/*
 * Fills an otherwise empty list with a centred card: a muted icon in a circle, a title and a line
 * of explanation. It has no button, so whatever the user can do next belongs beside it.
 */
import { StyleSheet, View } from 'react-native';
import { radius, space } from '../core/theme';
import { Card } from './Card';
import { Icon, type IconName } from './Icon';
import { useLook } from './look';
import { Text } from './Text';

/** What a screen shows while it has nothing to list. */
export function EmptyCard({ icon, title, body }: { icon: IconName; title: string; body: string }) {
  const look = useLook();
  return (
    <Card style={styles.card}>
      <View style={[styles.circle, { backgroundColor: look.well }]}>
        <Icon name={icon} size={24} color={look.mut} />
      </View>
      <Text type="cardTitle" centred>
        {title}
      </Text>
      <Text color={look.mut} centred>
        {body}
      </Text>
    </Card>
  );
}

/**
 * Card applies this style after its own, so the padding here replaces Card's. The circle's margin
 * adds to the gap below it.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: space.s6, gap: space.s1 },
  circle: {
    width: 56,
    height: 56,
    marginBottom: space.s3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.avatar,
  },
});
