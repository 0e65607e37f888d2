/*
 * Brings the characters' positions, states and hit points into line with the server. HeroSyncAll
 * carries the broad update, which the Sync overloads copy into heroes, monsters and team mates;
 * single messages bring state changes, forced moves and warps in between. A drop to zero hit
 * points found while syncing also fells the character here. Warps end in Teleport, which moves
 * hero, drone and camera together, but the player's own warp to a chosen place first runs through
 * a routine that looks for ground to land on.
 */
using Brimzel.Character;
using Tolvan;

namespace TolvanBattle;

// Where the characters are and what they do.
public sealed partial class Client
{
    const float WarpSearchRadius = 100;
    const float WarpSettleTime = 1;
    /// <summary>
    /// The two layers are joined as bits of one mask, so a landing may be found on either.
    /// </summary>
    const int WarpLandingAreas = (int)(eNavMeshLayer.Walkable | eNavMeshLayer.Room);

    /// <summary>
    /// The type of the info picks the Sync overload. Missing lists count as empty and unknown
    /// indexes are skipped, so a partial message does no more than it holds.
    /// </summary>
    public void Process(HeroSyncAll message)
    {
        foreach (var (index, info) in message.HeroSyncInfos ?? [])
        {
            if (Heroes.FindHero(index) is { } hero)
                Sync(hero, info);
        }

        foreach (var (index, info) in message.MonsterSyncInfos ?? [])
        {
            if (Heroes.FindMonster(index) is { } monster)
                Sync(monster, info);
        }

        // Comes after the full hero sync, so for a mate named in both lists these hit points
        // stand. The player's own hero is left out.
        foreach (var (index, info) in message.TeamHeroInfos ?? [])
        {
            if (Heroes.FindHero(index) is { IsMe: false } mate)
                Sync(mate, info);
        }

        if (message.ExposeMiniMapInfos is { } exposed)
        {
            MinimapUI.Shown?.UpdateMinimapPosToServer(message.IsAllHeroExposureTime, exposed);
            if (!ModelCenter.Battle.IsObserverUser && BattleScreen.warpPositionSelect.IsOpen)
                BattleScreen.warpPositionSelect.UpdateMinimapPosToServer(exposed);
        }

        Scene.ResetHeroSyncAllTime();
    }

    public void Process(HeroBStateA message) => RemoteCharacter(message.CharacterIndex)?.RecvBStateSync(message.SyncInfoBState);

    public void Process(HeroAStateA message)
    {
        if (RemoteCharacter(message.CharacterIndex) is not { } character)
            return;

        // A position needs a character on the map and may be missing from the message; the
        // animation state below is taken over either way.
        if (character.IsOnMap && message.SyncInfoPos != null)
            character.RecvPosSync(message.SyncInfoPos);

        character.RecvAStateSync(message.AnimationState);
    }

    public void Process(ForceMoveA message) =>
        Heroes.FindCharacter(message.CharacterIndex)?.MoveController.SetForcePosition(message.PosX, message.PosZ, message.AngleY);

    public void Process(DirectionMoveA message)
    {
        if (RemoteCharacter(message.CharacterIndex) is not { IsDead: false } character)
            return;

        // The character is set on the server's starting point first, so that the move covers its
        // distance from there and not from where he happened to stand.
        character.MoveController.SetForcePosition(message.SyncInfoPos);
        character.ForceMove(
            message.degree, message.time, message.distance, (CharacterMove.EaseType)message.easyType, message.isMovePhyics, null);
    }

    public void Process(WarpMoveA message)
    {
        if (Heroes.FindHero(message.CharacterIndex) is not { } hero)
            return;

        if (hero.IsMe)
        {
            Scene.SetCredit(message.HeroCurrentCredit);
            Play(eSound.Object1);
        }

        // A negative index means that the hero chose a spot himself and there is no arrival warp
        // to light up. With -1 only the start effect plays; with 4, warp 4 shows its arrival as
        // well.
        var isToChosenPlace = message.ArriveIndex < 0;
        if (isToChosenPlace)
        {
            MapObjects.ShowEffectSelectStartWarp(message.StartIndex);
        }
        else
        {
            MapObjects.ShowEffectStartWarp(message.StartIndex);
            MapObjects.ShowEffectArriveWarp(message.ArriveIndex);
        }

        // The height of 0 is a filler: Teleport passes on only X and Z.
        var goal = new Vector3(message.PosX, 0, message.PosZ);
        if (isToChosenPlace && hero.IsMe)
        {
            Scene.Run(MoveMyHeroInNavMesh(hero, goal));
            return;
        }

        Teleport(hero, goal);
        // Without a camera rig the comparison is null == false, which is false, so no effect
        // plays.
        if (isToChosenPlace && Rig?.IsHideTargetToCameraOwner(hero) == false)
            GameResourcePool.Instance.Effect(goal, eGame_CommonEffect.Fx_Teleport_MovePoint);
    }

    static void Sync(BattleHero hero, SyncInfoHero info)
    {
        // Must be read before CopyFrom brings in the new hit points, or the step from living to
        // dead could not be seen.
        var hitPointsBefore = hero.HitPoint;
        hero.SpecialSkill?.ChargeTime = info.SpecialSkillChargeTime;
        hero.SyncInfo.CopyFrom(info);
        hero.RecvPosSync(info);
        DieIfNewlyFelled(hero, hitPointsBefore, info.HitPoint);
    }

    static void Sync(Monster monster, SyncInfoMonster info)
    {
        monster.MonsterInfo.PreHitPoint = monster.HitPoint;
        monster.MonsterInfo.SyncInfo.CopyFrom(info);
        monster.RecvPosSync(info);
        DieIfNewlyFelled(monster, monster.MonsterInfo.PreHitPoint, info.HitPoint);
    }

    /// <summary>
    /// This lighter info has no position and leads to no death; it sets only skill readiness and
    /// hit points.
    /// </summary>
    static void Sync(BattleHero mate, Tolvan.TeamHeroInfo info)
    {
        mate.SpecialSkill?.IsSpecialSkillOn = info.IsAbleSpecialSkillUse;
        mate.HitPoint = info.Hp;
        mate.Stat.HitPointMax = info.HpMax;
    }

    /// <summary>For a death whose blow this client has not seen.</summary>
    static void DieIfNewlyFelled(Character character, float hitPointsBefore, float hitPoints)
    {
        // Only the step from above zero to zero or below counts: 120 to 0 fells the character,
        // while 120 to 30 or 0 to 0 does nothing. One already dead is left as he is.
        if (hitPointsBefore <= 0 || hitPoints > 0 || character.IsDead)
            return;

        character.SetBehaviourState(eBehaviourState.Dead, isClient: false);
        // The character the camera follows stays visible. Without a rig the comparison with true
        // fails, and the character is hidden.
        if (Rig?.IsCameraOwner(character) != true)
            character.Hide();
    }

    static void Teleport(BattleHero hero, Vector3 place)
    {
        hero.MoveController.SetForcePosition(place.X, place.Z, hero.Node.Yaw);
        hero.MyDrone?.InitPosition();
        // The camera jumps along without smoothing, but only if it belongs to this hero.
        if (Rig is { } rig && rig.IsCameraOwner(hero))
            rig.SetTargetPosition(smooth: false);
    }

    static IEnumerator<Wait> MoveMyHeroInNavMesh(BattleHero myHero, Vector3 goal)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;

        // When no ground lies within the search radius the hero goes to the raw goal, so the warp
        // always ends in a move.
        Teleport(myHero, Ground.Near(goal, WarpSearchRadius, WarpLandingAreas, out var landing) ? landing : goal);
        // Plays where the hero now stands, which may differ from the goal once ground has been
        // found near it.
        GameResourcePool.Instance.Effect(myHero.Node.WorldPosition, eGame_CommonEffect.Fx_Teleport_MovePoint);
        yield return Wait.Seconds(WarpSettleTime);

        // Whatever stood there may have pushed the hero off the ground.
        if (myHero.IsOnMap && Ground.Near(myHero.Node.WorldPosition, WarpSearchRadius, WarpLandingAreas, out var settled))
            myHero.MoveController.SetForcePosition(settled.X, settled.Z, myHero.Node.Yaw);
    }
}
