/*
 * Draws one participant as a tile: the video if there is a camera publication, else an avatar,
 * with a ring while the person speaks and the name badge on top. The caller picks the size and
 * says how much the user's own picture covers; the rest comes from the StageTile. The order of the
 * children matters, as later ones are drawn over earlier ones: video, darkening, ring, badge.
 */
import { memo } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { Avatar } from '../../../components/Avatar';
import { Text } from '../../../components/Text';
import { radius, scrim, space, studio } from '../../../core/theme';
import { VideoView } from '../../../platform/VideoView';
import type { StageTile } from '../logic/stage-view';
import { NameBadge } from './NameBadge';

/**
 * Diameters of the avatar in points. The keys are also the permitted values of size, so a new kind
 * of tile starts with an entry here.
 */
const avatarSizes = { large: 72, half: 56, narrow: 40, strip: 40 } as const;

type PersonTileProps = StageTile & {
  size: keyof typeof avatarSizes;
  /** The connection is gone, and the picture stands still. */
  frozen: boolean;
  /** Points at the right that the user's own picture covers. */
  covered?: number;
  /**
   * Room for the badge beside the user's own picture. Undefined leaves NameBadge its default.
   */
  badgeWidth?: DimensionValue;
};

/** One of the others. Its properties are plain, so that it is drawn anew only when that person has changed. */
export const PersonTile = memo(function PersonTile(person: PersonTileProps) {
  // With a camera, covered only tells VideoView that a corner is taken, and not for a large tile.
  // Without one it becomes the right padding, so that the avatar is centred in the part that stays
  // visible.
  const { size, frozen, covered = 0, badgeWidth, participant, displayName, initials, camera, isSpeaking } = person;
  const inStrip = size === 'strip';
  // Who was heard last before the connection broke isn't speaking now.
  const hasRing = isSpeaking && !frozen;
  // Shared by the tile and the ring, which would otherwise cut across the rounded corners.
  const corners = { borderRadius: inStrip ? radius.tap : radius.card };
  return (
    <View style={[styles.tile, corners]}>
      {camera ? (
        <>
          <VideoView
            participant={participant}
            publication={camera}
            fit="face"
            cornerTaken={covered > 0 && size !== 'large'}
            style={StyleSheet.absoluteFill}
          />
          {frozen && <View style={[StyleSheet.absoluteFill, styles.frozen]} />}
        </>
      ) : (
        <View style={[styles.person, inStrip && styles.overBadge, covered > 0 && { paddingRight: covered }]}>
          <Avatar initials={initials} size={avatarSizes[size]} speaking={hasRing && !inStrip} />
          {size === 'large' && (
            <Text type="headerName" ownDirection centred numberOfLines={1}>
              {displayName}
            </Text>
          )}
        </View>
      )}
      {hasRing && <View style={[StyleSheet.absoluteFill, styles.speaking, corners]} />}
      <NameBadge
        name={displayName}
        small={inStrip || size === 'narrow'}
        handRaised={person.handRaised}
        micMuted={person.micMuted}
        maxWidth={badgeWidth}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { flex: 1, overflow: 'hidden', backgroundColor: studio.panel },
  frozen: { backgroundColor: scrim(0.6) },
  person: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s3, paddingHorizontal: space.s2 },
  overBadge: { paddingBottom: space.s5 },
  speaking: { borderWidth: 2, borderColor: studio.accentText },
});
