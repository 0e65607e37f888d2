namespace Brimzel.Character;

/// <summary>What the client knows of one monster of the battle.</summary>
public sealed class MonsterInfo : CharacterInfo
{
    public MonsterInfo(Tolvan.MonsterInfo record) : base(record.Id)
    {
        (Index, Id, SyncInfo) = (record.Index, record.Id, record.SyncInfo);
        PreHitPoint = SyncInfo.HitPoint;
        Nickname = GameTextManager.GetText(GameTextTag.monster_name1);
        SelPIcon = Utils.GetMonsterIcon(Id);
        UpdateSkillSet();
    }

    public short Index { get; }

    /// <summary>Its row among the characters.</summary>
    public int Id { get; }

    /// <summary>The very record that announced it; later messages are copied into it.</summary>
    public Tolvan.SyncInfoMonster SyncInfo { get; }

    /// <summary>Its hit points before the last message, from which its bar drops.</summary>
    public float PreHitPoint { get; set; }
}
