import { StyleSheet, View } from 'react-native';
import { hit, radius, space } from '../core/theme';
import { useLook } from './look';
import { Text } from './Text';

/** A language's two or three letters before its name, where a flag would name a country. Screen readers have the name. */
export function LanguageBox({ shortLabel, chosen }: { shortLabel: string; chosen: boolean }) {
  const look = useLook();
  return (
    <View
      aria-hidden
      style={[styles.box, look.isRoom && styles.roomBox, { backgroundColor: chosen ? look.chosen.boxFill : look.well }]}
    >
      <Text
        type="fieldLabel"
        face="semibold"
        color={chosen ? look.chosen.boxInk : look.isRoom ? look.ink : look.mut}
        maxFontSizeMultiplier={1.3}
        ltr
        centred
      >
        {shortLabel}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: hit.flat,
    height: hit.flat,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.tap - space.s1,
  },
  roomBox: { width: 40, height: 40, borderRadius: radius.tap },
});
