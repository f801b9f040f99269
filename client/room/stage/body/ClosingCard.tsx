import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Text } from '../../../components/Text';
import { onMediaA, radius, space, studio } from '../../../core/theme';

type ClosingCardProps = {
  title: string;
  body?: string;
  /** What can be done now, the best first. */
  actions: readonly { readonly label: string; readonly onPress: () => void }[];
};

/** Stands in place of the stage when the room is not there yet, could not be joined or is over. */
export function ClosingCard({ title, body, actions }: ClosingCardProps) {
  return (
    <ScrollView alwaysBounceVertical={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.place}>
      <View style={styles.card}>
        <Text isNews type="headerName" role="heading" centred>
          {title}
        </Text>
        {body !== undefined && (
          <Text isNews color={onMediaA(0.72)} centred>
            {body}
          </Text>
        )}
        <View style={styles.buttons}>
          {actions.map(({ label, onPress }, index) => (
            <Button key={label} kind={index === 0 ? 'filled' : 'soft'} label={label} onPress={onPress} />
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: space.s3 },
  card: { gap: space.s2, padding: space.s6, borderRadius: radius.card, backgroundColor: studio.panel },
  buttons: { gap: space.s2, paddingTop: space.s3 },
});
