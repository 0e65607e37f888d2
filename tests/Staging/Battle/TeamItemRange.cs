/*
 * Keeps one small battle of three heroes running and tries a team item in it on each call of Use.
 * Use puts the heroes back in place through Ready, grants the item, fires it, and then supplies
 * the server's part for the two types that need it. The battle is shared by all calls on the same
 * instance.
 */
using Tolvan;
using TolvanBattle;

namespace Staging;

/// <summary>The player, with a team-mate and an enemy who both stand hurt where he aims, for trying the team items on.</summary>
public sealed class TeamItemRange
{
    public static readonly Vector3 Aim = new(2, 0, 0);

    const float Distance = 4;
    /// <summary>
    /// Offset on both axes, so mate and foe stand at (3.4, -1.4) and (3.4, 1.4), each about 2 from
    /// the aim.
    /// </summary>
    const float Beside = 1.4f;

    readonly StagedBattle battle = new StagedBattle { Mode = eGameMode.OpeningMission, Match = eBattleMatchType.TeamDeathMatch }
        .Start(
            StagedBattle.Fighter(1),
            StagedBattle.Fighter(2, team: 1, isBot: true).Dress(2),
            StagedBattle.Fighter(3, isBot: true).Dress(3));

    public BattleHero Me => battle.Me;
    public BattleHero Mate => battle[2];
    public BattleHero Foe => battle[3];

    /// <summary>Sets the range up afresh and uses the item. What only the network's server answers is fed as its messages.</summary>
    public void Use(ePlayItemType type)
    {
        DungeonComponentManager.Instance.ResetRoundReady();
        // The player stands at x = 2 - 4 = -2, so that firing over Distance at 90 degrees reaches
        // Aim.
        Ready(Me, Aim.X - Distance, 0, yaw: 90);
        Ready(Mate, Aim.X + Beside, -Beside, yaw: 270);
        Ready(Foe, Aim.X + Beside, Beside, yaw: 270);
        // The burn gives the cure something to remove. It must follow Ready, which clears the
        // buffs.
        if (type == ePlayItemType.TeamRangeCure)
            Mate.BuffMgr.AddBuff(GameConstants.BurnConditionID);

        var item = PlayItemData.Instance.GetLevelData(type, 1)!;
        Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, item.Id);
        Me.FirePlayItem(ePlayItemPos.PlayItem1, Distance, 0, 90, isUseCameraRelativeInput: false);

        if (type == ePlayItemType.TeamRangeCure)
        {
            var use = new SyncInfoPlayItem { PlayItemIndex = item.Id };
            // The message names the mate as the only target.
            battle.Receive(new PlayItemUseA { HeroIndex = Me.Index, InfoPlayItem = use, TargetCharacterIndexs = [Mate.Index] });
        }
        else if (type == ePlayItemType.TeamRangeSlow)
        {
            var server = SingleServer.Instance;
            // The item's Variable1 serves as the id of the condition laid on the foe.
            server.Rules.Conditions.SendCharacterBuffAdd([server.Find(Foe.Index)!], (int)item.Variable1);
        }
    }

    /// <summary>
    /// Half health leaves room for both healing and harm to show.
    /// </summary>
    void Ready(BattleHero hero, float x, float z, float yaw)
    {
        hero.ControlHeroIndex = Me.Index;
        hero.BuffMgr.Clear();
        hero.HitPoint = hero.Stat.HitPointMax / 2;
        hero.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
        hero.MoveController.SetForcePosition(x, z, yaw);
    }
}
