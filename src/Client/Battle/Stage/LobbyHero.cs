/*
 * Dresses and animates one hero from the record in HeroInfo. A new record goes through
 * ChangeHeroInfo, which stores it and redraws weapon and armour; the ChangeRender methods draw
 * other pieces while the record stays, so RestoreRenderGear can go back to the recorded weapon.
 * Poses go through SetAnimState, which remembers the last trigger in a field so that the next call
 * can withdraw it.
 */
using Brimzel.Character;

/// <summary>The hero on the stage of the lobby, the rooms and the result screen: dressed, posed, and able to try things on.</summary>
public sealed class LobbyHero : DisplayHero
{
    /// <summary>As an emotion: the usual one.</summary>
    public const int AnyEmotion = -1;

    public Node? ignoreChangeLayer;
    public Node enterDictionaryEffect = null!;
    public Node chengeRankEffect = null!;
    /// <summary>
    /// The backdrops and lights of the result may be null; EnableGameResultBG skips those that are
    /// not set.
    /// </summary>
    public Node? fx_Result_Victory_BG_V01;
    public Node? fx_Result_Victory_Flare_V01;
    public Node? fx_Result_Victory_BG_V02;
    public Node? fx_Result_Victory_Flare_V02;
    public Node? fx_Result_Defeated_BG_V01;
    public Node? fx_Result_Defeated_Light_V01;
    public Node? fx_Result_Defeated_BG_V02;
    public Node? fx_Result_Defeated_Light_V02;
    public Node? Fx_Result_VictoryChallenger_BG;
    public Node? Fx_Result_VictoryChallenger_Flare;

    /// <summary>
    /// The trigger fired last, kept so that SetAnimState can withdraw it before firing another.
    /// </summary>
    eAnimState state;

    /// <summary>Each but the first is a trigger of the hero's state graph.</summary>
    public enum eAnimState
    {
        None,
        Idle,
        Equipment_In,
        Equipment_Out,
        ChangeGear,
        Landing,
        Drop,
        Victory,
        ResultThird,
        ResultDefeat,
        BattleLobby_In,
        BattleLobby_Out,
        Emotion,
        ChallengerWin,
        Team_Idle,
        Team_Ready,
        Equipment_Idle,
    }

    public LobbyCharacterEffectModule effectModule => Node.Get<LobbyCharacterEffectModule>()!;

    public LobbyHero CreateHero(HeroInfo heroInfo)
    {
        ChangeHeroInfo(heroInfo);
        return this;
    }

    public void ChangeHeroInfo(HeroInfo heroInfo)
    {
        // The record is stored first, because UpdateEquipment takes no argument and draws from
        // what the hero already holds.
        HeroInfo = heroInfo;
        UpdateEquipment();
    }

    public void UpdatePlayerInfo(Tolvan.PlayerTeamMatchInfo member) => ChangeHeroInfo(new(ModelCenter.Hero.MakeHeroInfo(member)));

    public void UpdatePlayerInfo(PlayerInfoModel player) => ChangeHeroInfo(new(ModelCenter.Hero.MakeHeroInfo(player)));

    public void UpdateEquipment()
    {
        // Without the animation, a change of record leaves the current pose trigger alone.
        SetWeaponEquipment(playAnimation: false);
        ChangeRenderArmor();
    }

    public void SetWeaponEquipment(bool playAnimation)
    {
        HoldOwnWeapon();
        // A record without gear plays no change of gear, even when the caller asks for it.
        if (playAnimation && HeroInfo.GearDataInfo != null)
            SetAnimState(eAnimState.ChangeGear);
    }

    /// <summary>Shows a piece of armour in any of its colours, without changing the record.</summary>
    public void ChangeRenderParts_JustRender(EquipmentModel armor, int color) => HeroRenderController.ChangeRenderParts(
        Sex, armor, isLobby: true, selSlot: 1, HeroRenderController.GetEquipmentModelPath(Sex, armor, color, isLobby: true));

    /// <summary>Shows any weapon, without changing the record.</summary>
    public void ChangeRenderGear(int equipmentId, eEquipmentAwakening awakening, int costumeId, bool playAnimation)
    {
        Hold(GearData.Instance.GetData(equipmentId), GearCostumeData.Instance.GetData(equipmentId, costumeId), awakening);
        if (playAnimation)
            SetAnimState(eAnimState.ChangeGear);
    }

    public void RestoreRenderGear() => HoldOwnWeapon();

    /// <summary>
    /// Triggers are found by the enum member's name, so renaming a member breaks its link to the
    /// state graph. After Victory, a call with Idle withdraws "Victory" and fires "Idle"; a call
    /// with None only withdraws.
    /// </summary>
    public void SetAnimState(eAnimState next)
    {
        // A trigger that the graph has not yet used up could otherwise still start the old pose
        // after the new one.
        if (state != eAnimState.None)
            animator.Unfire(state.ToString());

        state = next;
        if (state != eAnimState.None)
            animator.Fire(state.ToString());
    }

    public void SetAnimStateWeaponCategory() => SetWeaponParameters();

    public void SetEmotion(int emotionType)
    {
        // The number is set before the trigger, so that the graph finds it when the emotion
        // begins. AnyEmotion (-1) becomes 1, while 3 stays 3.
        animator.Set("EmotionType", emotionType == AnyEmotion ? 1 : emotionType);
        SetAnimState(eAnimState.Emotion);
    }

    public void SetTeamIn() => animator.Set("Team_In", true);

    /// <summary>Begins its poses anew; it still holds its weapon.</summary>
    public void RebindAnimation()
    {
        animator.Reset();
        // Has to follow the reset, which would otherwise wipe the weapon's parameters again.
        SetWeaponParameters();
    }

    /// <summary>Lights the backdrop that a place among so many heroes has earned.</summary>
    public void EnableGameResultBG(int rank, int heroCount)
    {
        var isWeekend = ModelCenter.Battle.BattleModeVariation == eBattleVariation.WeekendBattleRoyal;
        // The order of the cases matters. Last place is tested first, so rank 3 of 3 gets the
        // defeat backdrop even at the weekend, but rank 1 of 1 still counts as a victory. Rank 2
        // of 10 gets the challenger pair at the weekend and the second victory pair otherwise;
        // rank 5 of 10 falls through to the first defeat pair.
        var (backdrop, light) = rank switch
        {
            not 1 when rank == heroCount => (fx_Result_Defeated_BG_V02, fx_Result_Defeated_Light_V02),
            1 or 2 or 3 when isWeekend => (Fx_Result_VictoryChallenger_BG, Fx_Result_VictoryChallenger_Flare),
            1 => (fx_Result_Victory_BG_V01, fx_Result_Victory_Flare_V01),
            2 or 3 => (fx_Result_Victory_BG_V02, fx_Result_Victory_Flare_V02),
            _ => (fx_Result_Defeated_BG_V01, fx_Result_Defeated_Light_V01),
        };
        backdrop?.Active = true;
        light?.Active = true;
    }
}
