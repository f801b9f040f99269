import { StyleSheet } from 'react-native';
import { radius, space, studio } from '../../../core/theme';

/** A sunk card in a sheet. */
export const { well } = StyleSheet.create({
  well: {
    paddingVertical: space.s3 - 1,
    paddingHorizontal: space.s4,
    borderWidth: 1,
    borderColor: studio.border,
    borderRadius: radius.card,
    backgroundColor: studio.stage,
  },
});
