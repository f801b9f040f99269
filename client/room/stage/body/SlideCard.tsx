/*
 * Shows a slide's title, picture and bullets, of which any may be missing, on one card. As memo
 * compares the slide by identity, a changed slide has to arrive as a new object.
 */
import { memo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '../../../components/Text';
import { inOwnDirection } from '../../../core/language/direction';
import { onMediaA, radius, space, studio } from '../../../core/theme';
import type { SlideChange } from '../../events/deck-packets';

/** The slide that the speaker talks about. Bullets alone are none. */
export const SlideCard = memo(function SlideCard({ slide: { title, bullets, imageUrl } }: { slide: SlideChange }) {
  // The address rather than a flag: when the slide changes to another picture, the comparison with
  // imageUrl fails at once, and the white background is gone until the new picture has loaded. A
  // flag would stay true from the picture before.
  const [loadedUrl, setLoadedUrl] = useState('');
  // Stays below useState, since hooks must run in the same order on each render, even when nothing
  // is shown.
  if (!title && !imageUrl) return null;
  return (
    <View style={styles.card}>
      {title && (
        <Text type="headerName" role="heading" style={styles.title}>
          {inOwnDirection(title)}
        </Text>
      )}
      {imageUrl && (
        <Image
          source={{ uri: imageUrl }}
          resizeMode="contain"
          alt={title ?? ''}
          onLoad={() => setLoadedUrl(imageUrl)}
          style={[styles.picture, imageUrl === loadedUrl && styles.loaded]}
        />
      )}
      {bullets?.map((bullet, index) => (
        <Text key={index} color={onMediaA(0.82)}>
          {inOwnDirection(bullet)}
        </Text>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: space.s1,
    paddingVertical: space.s3,
    paddingHorizontal: space.s4,
    borderRadius: radius.card,
    backgroundColor: studio.panel,
  },
  title: { marginBottom: space.s1 },
  picture: { width: '100%', aspectRatio: 16 / 9, marginBottom: space.s1, borderRadius: space.s2 },
  // Drawings often have black lines and no background.
  loaded: { backgroundColor: '#FFFFFF' },
});
