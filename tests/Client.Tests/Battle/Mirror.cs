/*
 * Turns the requests that the own hero sends into what another client would receive, and applies
 * them to the image hero, moved sideways by aside. Follow takes one message at a time: states and
 * positions go straight to the image, while skills and forced moves pass through the client's own
 * handlers as answers. Messages of other kinds are ignored.
 */
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>Stands for the player's hero on another client: it hears all that he sends, and follows some way beside him.</summary>
sealed class Mirror(BattleHero image, float aside)
{
    readonly TolvanBattle.Client handlers = new();

    public void Follow(Protocol message)
    {
        switch (message)
        {
            case HeroSyncQ sync:
                // A sync can hold several characters, keyed by index; only the own hero's entry is
                // mirrored.
                image.RecvPosSync(Shifted(sync.CharacterSyncInfos![HeroManager.Instance.MyHeroIndex]));
                break;
            case HeroBStateQ state:
                image.RecvBStateSync(Shifted(state.SyncInfoBState!));
                break;
            case HeroAStateQ animation:
                image.RecvAStateSync(animation.AnimationState);
                break;
            case SpecialSkillUseQ use:
                var info = Shifted(use.InfoSpecialSkill!);
                // Sent under the image's index; with the sender's own, the skill would be played
                // by the wrong hero.
                handlers.Process(new SpecialSkillUseA { HeroIndex = image.Index, InfoSpecialSkill = info });
                break;
            case DirectionMoveQ move:
                handlers.Process(new DirectionMoveA
                {
                    CharacterIndex = image.Index,
                    SyncInfoPos = Shifted(move.SyncInfoPos!),
                    time = move.time,
                    distance = move.distance,
                });
                break;
        }
    }

    T Shifted<T>(T place) where T : SyncInfoPos
    {
        // Changes the message's own object instead of a copy, so a message may be followed only
        // once: with an aside of 3, a second pass would put the image 6 away.
        place.PosX += aside;
        return place;
    }
}
