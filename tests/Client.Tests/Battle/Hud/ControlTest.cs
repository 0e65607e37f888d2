using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

/// <summary>A hero alone with the battle's controls, who holds an item and has his skill ready.</summary>
public abstract class ControlTest : BattleScreenTest
{
    protected const int Thumb = 1;
    protected const int Index = 2;

    /// <summary>Up and to the right, where a tilted camera bends directions most.</summary>
    protected static readonly Vector2 Diagonal = Vector2.Normalize(Vector2.One);

    protected ControlTest()
    {
        Start(eBattleMatchType.BattleRoyal, GameConfig.PracticeMapId, Fighter(1), Fighter(2, z: -12));
        Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem2, Item.Id);
        Me.SpecialSkill!.FillSpecialSkill();
        Seconds(1);
        Origin = Me.Node.WorldPosition;
        Battle.Sent!.Clear();
    }

    protected static Brimzel.Design.PlayItem Item => PlayItemData.Instance.GetLevelData(ePlayItemType.Cloudkill, 1)!;

    /// <summary>Where the hero stood when the test began to look.</summary>
    protected Vector3 Origin { get; set; }

    protected Vector2 Moved => (Me.Node.WorldPosition - Origin).XZ();

    protected bool HasFired => Battle.Sent!.OfType<PlayItemUseQ>().Any() || Me.behaviourState.IsAttackOrSkill;

    protected void PointAt(Vector2 offset)
    {
        Inject.Move(Camera.Main!.ToScreen(Origin + offset.OnGround()).XY());
        Frames();
    }
}
