/*
 * Keeps the map in step with the server: zones, projectiles, obstacles, gates, devices, orbs,
 * relics and breakable objects. Simple messages go straight to MapObjects or the scene. Where a
 * hero takes something, the handler looks him up by index, applies the outcome the server has
 * sent, and adds sounds, camera shakes or credit only for the player's own hero. Orbs that spring
 * from a relic go through HandOutOrbs, and a gear orb through ChangeGearLevel, both shared with
 * the kill rewards.
 */
using Tolvan;

namespace TolvanBattle;

// The things on the map, and the zones through which they come into view.
public sealed partial class Client
{
    /// <summary>
    /// Key in the orb data for an orb that gives no text. It is compared only after the orb has
    /// taken effect, so it silences the text and nothing else.
    /// </summary>
    const string NoNotice = "none";

    public void Process(ZoneChange message) => MapObjects.ZoneChange(message);

    public void Process(ZoneHeroIn message) => MapObjects.SettingZoneObject(message.HeroInfoZone);

    public void Process(ZoneMonsterIn message) => MapObjects.SettingZoneObject(message.MonsterInfoZone);

    /// <summary>
    /// The character is only hidden here, and an index that is not found is ignored.
    /// </summary>
    public void Process(ZoneCharacterOut message) => Heroes.FindCharacter(message.CharacterIndex)?.Hide();

    public void Process(ZoneProjectileIn message) => MapObjects.SetProjectile(message.ProjectileInfo);

    public void Process(ZoneProjectileOut message) => MapObjects.HideProjectile(message.ProjectileIndex);

    public void Process(LimitZoneChange message) => Scene.SetLimitZone(message);

    public void Process(ObstacleAdd message) => message.Obstacles.ForEach(MapObjects.AddObstacle);

    public void Process(ObstacleHitA message)
    {
        MapObjects.HitObstaclePlayItem(message.CharactrerIndex, message.ObstacleIndex, message.ObstacleLife, message.Damage);
        // The hit is shown whoever is named in the message; the camera shakes only when it is the
        // player's own hero.
        if (IsMine(message.CharactrerIndex))
            Rig?.HitCameraShake(HitCameraShake.eType.Hit);
    }

    public void Process(ObstacleTrappedA message) =>
        MapObjects.TrappedObstaclePlayItem(message.CharactrerIndex, message.ObstacleIndex, message.Immune);

    public void Process(AreaBuffAdd message) => MapObjects.SetAreaBuffInfo(message.AreaBuff, isNew: true);

    public void Process(SummonAreaA message) =>
        MapObjects.EnableSummonArea(message.SummonAreaIndex, message.ActiveTime, message.MonsterInfos);

    public void Process(ObstructGateCreateA message) => MapObjects.SetObstructGate(message.ObstructGateInfo);

    public void Process(ObstructGateHitA message) => MapObjects.HitObstructGate(message.ObstructGateInfo);

    public void Process(FinalStageStateA message) => MapObjects.OpenGate(message.GateIndex, message.Open);

    public void Process(OrbDeviceTakeA message)
    {
        // A refusal names no device when the server knows of none.
        if (message.OrbDeviceInfo is not { } info)
            return;

        // A refusal still carries the device's true state, which replaces the one shown here. It
        // needs no hero, whereas a success does nothing unless the hero is found.
        if (message.OrbDeviceTakeResult != Result.OK)
            MapObjects.GetOrbDevice(info.Index)?.SetOrbDeviceInfo(info.Id, info.Step, info.ActiveTime);
        else if (Heroes.FindHero(message.HeroIndex) is { } hero)
            MapObjects.OrbDeviceEat(hero, info);
    }

    public void Process(OrbTakeA message)
    {
        if (Heroes.FindHero(message.HeroIndex) is not { } hero)
            return;

        // This result is explained to the player and then leaves at the next check, since it is
        // not OK either.
        if (message.orbTakeResult == eOrbTakeResult.NoHpRecover)
            ShowNotice(hero, GameTextTag.characterNotice_27);

        if (message.orbTakeResult != eOrbTakeResult.OK || OrbData.Instance.GetData(message.OrbId) is not { } orb)
            return;

        TakeOrb(hero, (eOrbType)orb.OrbType, message.CurValue);
        if (orb.CharacterNoticeKey == NoNotice)
            return;

        // Described after TakeOrb, so the text is reckoned from the hero's stats and gear as they
        // stand with the orb applied.
        var gain = OrbData.Instance.GetDescription(orb, hero.Stat.HitPointMax, hero.HeroInfo.GearDataInfo);
        hero.BuffMgr.BuffTextNoticeEffect(gain);
    }

    public void Process(RelicGetA message)
    {
        // The relic is opened for whoever took it, and the result may be null. HandOutOrbs then
        // gets no source and claims the orbs directly.
        var relic = MapObjects.RelicGet(message.RelicInfoIndex, message.Lv, message.ActiveTime);
        if (IsMine(message.HeroIndex))
            HandOutOrbs(relic?.Node, message.OrbIndexs, eRewardType.Chest);

        // Null means that no buffs were sent and leaves the hero's relic buffs alone. A list that
        // is present replaces them, for other heroes as well as the player's own.
        if (message.MeBuffs != null)
            Heroes.FindHero(message.HeroIndex)?.BuffMgr.ReplaceRelicBuff(message.MeBuffs, isUpdateBuffStat: true);

        Scene.GetRelicProcess(relic, message);
    }

    public void Process(BreakableObjectTakeA message)
    {
        if (Heroes.FindHero(message.HeroIndex) is not { } hero)
            return;

        if (hero.IsMe)
        {
            // In the main tutorial a fixed credit takes the place of the server's amount;
            // elsewhere lesson is null and the message's own AddCredit counts.
            var lesson = GameManager.Instance.GameMode == eGameMode.MainTutorial ? IMainTutorial.UrnCredit : null;
            Scene.AddCredit(lesson ?? message.AddCredit, isUpdateUI: false);
            if (MapObjects.GetBreakObject(message.BreakableObjectIndex) is { } urn)
                BattleScreen.BreakableObject(urn);
        }

        // Runs for other heroes too. It comes last, so that the screen is handed the urn before it
        // is broken.
        MapObjects.BreakObject(message.BreakableObjectIndex, hero);
    }

    /// <summary>
    /// The value is what the hero has after the orb, not what the orb adds: a value of 300 for Hp
    /// sets his hit points to 300.
    /// </summary>
    static void TakeOrb(BattleHero hero, eOrbType type, float value)
    {
        switch (type)
        {
            case eOrbType.GearLvUp:
                // C# does not define the result of casting NaN or infinity to int, so such values
                // become level 0. A finite value loses its fraction: 3.0 gives 3.
                ChangeGearLevel(hero, float.IsFinite(value) ? (int)value : 0);
                if (hero.IsMe)
                    Play(eSound.UI8);

                hero.Effect(eCharacter_CommonEffect.Fx_Orb_Attack);
                break;

            case eOrbType.MaxHp:
                hero.HeroInfo.SetHitPointMax(value);
                hero.Effect(eCharacter_CommonEffect.Fx_Orb_MaxHP);
                break;

            // Both kinds share one case because the server has already worked out the resulting
            // hit points, even for PerHp.
            case eOrbType.Hp or eOrbType.PerHp:
                hero.SyncInfo.HitPoint = value;
                hero.Effect(eCharacter_CommonEffect.Fx_Orb_Hp);
                break;
        }
    }
}
