/*
 * Fills a box of fixed height with what the view logic has chosen, and lays the floating reactions
 * and the user's own picture over it. StageArea turns the presence of that picture into a covered
 * width, which AreaContent hands on, so that names and avatars keep clear of it. The order of the
 * three layers decides what lies on top: content, reactions, own picture.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Avatar } from '../../../components/Avatar';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { columnWidth, onMediaA, radius, scrim, space, studio } from '../../../core/theme';
import { VideoView } from '../../../platform/VideoView';
import type { MediaParticipant } from '../../media-room';
import type { FloatingReactions } from '../logic/floating-reactions';
import type { StageArea as Content, StageView } from '../logic/stage-view';
import { useNarrow } from '../use-narrow';
import { FloatingReactionChips } from './FloatingReactionChips';
import { NameBadge } from './NameBadge';
import { PersonTile } from './PersonTile';

// The user's own picture with its distance from the edge and a little air beside it.
const SELF_VIEW_SPACE = 104;

type StageAreaProps = {
  area: Content;
  /**
   * Without a value no own picture is drawn, covered is 0, and names and avatars get the whole
   * width.
   */
  selfView: StageView['selfView'];
  localParticipant: MediaParticipant;
  reactions: FloatingReactions;
  frozen: boolean;
};

/** What one watches: a shared screen, one or two people, or whose room it is. The user's own picture lies over it. */
export function StageArea({ area, selfView, localParticipant, reactions, frozen }: StageAreaProps) {
  return (
    <View style={styles.area}>
      <AreaContent area={area} frozen={frozen} covered={selfView ? SELF_VIEW_SPACE : 0} />
      <FloatingReactionChips reactions={reactions} />
      {selfView && <SelfView {...selfView} localParticipant={localParticipant} />}
    </View>
  );
}

/**
 * Chooses by area.kind. A shared screen is darkened here while frozen, because PersonTile does
 * that only for its own video; the presenter card has no video and isn't told.
 */
function AreaContent({ area, frozen, covered }: { area: Content; frozen: boolean; covered: number }) {
  const { width } = useWindowDimensions();
  const isNarrow = useNarrow();
  // Width of one tile of a pair: the column less the space.s3 that StageBody puts on either side
  // and the space.s1 between the tiles, divided by two. It is reckoned, not measured, so it must
  // follow any change to those paddings.
  const half = (Math.min(width, columnWidth) - 2 * space.s3 - space.s1) / 2;
  switch (area.kind) {
    case 'screen':
      return (
        <>
          <VideoView
            participant={area.participant}
            publication={area.screen}
            fit="contain"
            style={StyleSheet.absoluteFill}
          />
          {frozen && <View style={[StyleSheet.absoluteFill, { backgroundColor: scrim(0.6) }]} />}
          <NameBadge name={area.name} sharesScreen maxWidth={covered ? '58%' : undefined} />
        </>
      );
    case 'pair':
      return (
        <View style={styles.pair}>
          {area.tiles.map((tile, index) => {
            // The own picture stands at the lower right and so lies over the second tile alone. If
            // a half is 170 points wide, 104 of them are covered, and that tile's badge gets the
            // remaining 66 less space.s1. The first tile has covered 0 and the default badge.
            const isCovered = covered > 0 && index === 1;
            return (
              <PersonTile
                key={tile.identity}
                {...tile}
                size={isCovered && isNarrow ? 'narrow' : 'half'}
                frozen={frozen}
                covered={isCovered ? covered : 0}
                badgeWidth={isCovered ? half - covered - space.s1 : undefined}
              />
            );
          })}
        </View>
      );
    // The key by identity mounts a new tile when another person takes the place, instead of
    // handing the old tile's video view to them.
    case 'person':
      return area.tiles.map((tile) => (
        <PersonTile
          key={tile.identity}
          {...tile}
          size="large"
          frozen={frozen}
          covered={covered}
          badgeWidth={covered ? '58%' : undefined}
        />
      ));
    case 'presenter':
      return <Presenter {...area} covered={covered} />;
  }
}

/**
 * Takes the fields from the union's own member, so they can't drift apart from the view logic.
 */
type PresenterProps = Extract<Content, { kind: 'presenter' }> & { covered: number };

function Presenter({ initials, name, speakerLang, earLang, covered }: PresenterProps) {
  const { t, isRtl } = useMeetTranslations('room');
  // An arrow shows the direction of translation only where one reads from left to right: "EN" and
  // "DE" give "EN → DE". For the other languages a translated phrase says it. The line is also
  // built when earLang is null, but then speakerLang alone is shown below.
  const pair = isRtl
    ? t('speakingListeningPair', { speaker: speakerLang, ear: earLang ?? '' })
    : `${speakerLang} → ${earLang}`;
  return (
    <View style={[styles.presenter, covered > 0 && { paddingRight: covered }]}>
      <Avatar initials={initials} size={72} />
      <View style={styles.names}>
        <Text type="headerName" ownDirection centred numberOfLines={1}>
          {name}
        </Text>
        <Text type="preview" color={onMediaA(0.72)} centred>
          {earLang === null ? speakerLang : pair}
        </Text>
      </View>
    </View>
  );
}

type SelfViewProps = NonNullable<StageView['selfView']> & { localParticipant: MediaParticipant };

/**
 * A camera that is on but has no publication yet shows the plain camera icon with the name, and
 * one that is off the crossed state, so the two can be told apart. The video is marked as onTop
 * because it overlaps the video of the area.
 */
function SelfView({ camera, camOn, name, localParticipant }: SelfViewProps) {
  return (
    <View style={styles.selfView}>
      {camera ? (
        <VideoView participant={localParticipant} publication={camera} mirrored onTop style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <Icon name={camOn ? 'camera' : 'cameraOff'} color={onMediaA(0.76)} />
          <Text type="fieldLabel" ownDirection centred numberOfLines={1} maxFontSizeMultiplier={1.3}>
            {name}
          </Text>
        </>
      )}
    </View>
  );
}

/**
 * The own picture's width of 88 and its distance from the right edge are part of SELF_VIEW_SPACE
 * and have to change with it. The area's fixed 220 points keep what stands below in place when the
 * content changes.
 */
const styles = StyleSheet.create({
  area: { height: 220, overflow: 'hidden', borderRadius: radius.card, backgroundColor: studio.stage },
  pair: { flex: 1, flexDirection: 'row', gap: space.s1 },
  presenter: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s3, paddingHorizontal: space.s2 },
  names: { maxWidth: '100%' },
  selfView: {
    position: 'absolute',
    right: space.s2,
    bottom: space.s2,
    width: 88,
    height: 116,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s1,
    paddingHorizontal: space.s1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: studio.miniBorder,
    borderRadius: radius.tap,
    backgroundColor: studio.panel,
  },
});
